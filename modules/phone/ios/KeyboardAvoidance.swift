import UIKit

/// Scrolls the field being typed in clear of the keyboard. It looks once the keyboard is up,
/// so a field that its own scroll view has moved by then stays where it is.
final class KeyboardAvoidance: NSObject {
  var isOn = false

  private let margin: CGFloat = 16

  override init() {
    super.init()
    NotificationCenter.default.addObserver(
      self,
      selector: #selector(keyboardDidShow(_:)),
      name: UIResponder.keyboardDidShowNotification,
      object: nil
    )
  }

  @objc private func keyboardDidShow(_ notification: Notification) {
    guard isOn,
      let keyboard = notification.userInfo?[UIResponder.keyboardFrameEndUserInfoKey] as? CGRect,
      let scene = UIApplication.shared.connectedScenes.first as? UIWindowScene,
      let window = scene.keyWindow,
      let field = focusedView(in: window),
      let scrollView = scrollViewAround(field)
    else {
      return
    }

    let covered = field.convert(field.bounds, to: nil).maxY + margin - keyboard.minY

    if covered > 0 {
      let offset = scrollView.contentOffset
      scrollView.setContentOffset(CGPoint(x: offset.x, y: offset.y + covered), animated: true)
    }
  }

  private func focusedView(in view: UIView) -> UIView? {
    if view.isFirstResponder {
      return view
    }

    for child in view.subviews {
      if let found = focusedView(in: child) {
        return found
      }
    }

    return nil
  }

  private func scrollViewAround(_ view: UIView) -> UIScrollView? {
    guard let parent = view.superview else {
      return nil
    }

    return (parent as? UIScrollView) ?? scrollViewAround(parent)
  }
}
