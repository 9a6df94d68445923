/** More than one finger has been on the glass since it was last free. */
let areSeveral = false;
addEventListener(
  'touchstart',
  ({ touches }) => {
    areSeveral = touches.length > 1;
  },
  { capture: true, passive: true },
);

/** Browsers make no click of a finger while another one rests on the glass. Here, that finger taps, too. */
export function onTap(button: Element, act: () => void): void {
  button.addEventListener('click', act);
  button.addEventListener('pointerup', (event) => {
    const { clientX, clientY } = event as PointerEvent;
    if (areSeveral && button.contains(document.elementFromPoint(clientX, clientY))) act();
  });
}
