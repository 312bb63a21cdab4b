import AVFoundation
import ExpoModulesCore
import UserNotifications

public final class PhoneModule: Module {
  private let keyboardAvoidance = KeyboardAvoidance()

  public func definition() -> ModuleDefinition {
    Name("TandrelPhone")

    AsyncFunction("getSystemVolume") { () -> Double in
      return Double(AVAudioSession.sharedInstance().outputVolume)
    }

    AsyncFunction("areTimeSensitiveNotificationsAllowed") { (promise: Promise) in
      UNUserNotificationCenter.current().getNotificationSettings { settings in
        promise.resolve(settings.timeSensitiveSetting == .enabled)
      }
    }

    AsyncFunction("setKeyboardAvoidance") { (isOn: Bool) in
      self.keyboardAvoidance.isOn = isOn
    }
    .runOnQueue(.main)
  }
}
