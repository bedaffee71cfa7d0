// Preloaded by ./start when a program shows its windows over VNC. Qt's VNC platform listens on every address and asks
// for no password, so here each socket that would listen on every address is bound to the loopback address instead.
#include <arpa/inet.h>
#include <dlfcn.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>

extern "C" __attribute__((visibility("default"))) int bind(int socket, const sockaddr* address, socklen_t length) {
  static const auto systemBind = reinterpret_cast<decltype(&bind)>(dlsym(RTLD_NEXT, "bind"));
  sockaddr_storage local{};
  if (!address || length > sizeof local) return systemBind(socket, address, length);
  std::memcpy(&local, address, length);
  if (auto* v4 = reinterpret_cast<sockaddr_in*>(&local);
      v4->sin_family == AF_INET && v4->sin_addr.s_addr == INADDR_ANY) {
    v4->sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  } else if (auto* v6 = reinterpret_cast<sockaddr_in6*>(&local);
             v6->sin6_family == AF_INET6 && IN6_IS_ADDR_UNSPECIFIED(&v6->sin6_addr)) {
    // The IPv4 loopback address in its IPv6 form: Qt's socket takes both.
    inet_pton(AF_INET6, "::ffff:127.0.0.1", &v6->sin6_addr);
  }
  int result = systemBind(socket, reinterpret_cast<sockaddr*>(&local), length);
  // The program that hands over still holds the port for a moment.
  for (int tries = 0; result != 0 && errno == EADDRINUSE && tries < 100; ++tries) {
    usleep(50'000);
    result = systemBind(socket, reinterpret_cast<sockaddr*>(&local), length);
  }
  return result;
}
