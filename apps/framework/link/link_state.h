#pragma once

// Turns the codes that the link library posts into what the main window does.
class LinkState {
 public:
  enum class Action {
    None,
    ShowLostMessage,
    ShowLoss,    // error text, locked functions, error form
    ClearTexts,  // the error is over
    Restart,     // the control unit is back: clear the texts and connect anew
  };
  Action Notify(int code);

  // The user has read about the loss, or the control unit was silent from the beginning. Only from then on does a good
  // code restart the link.
  void RestartWhenGood() { restartsWhenGood_ = true; }

 private:
  bool errorShown_ = false, restartsWhenGood_ = false;
};
