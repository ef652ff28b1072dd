import { Button } from '../../engine/Button.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import { type ButtonColor, buttonSkin, captionLook } from '../buttonLook.ts';

/** Changes the colours of a button and its caption. Give `caption` if the scene has a separate label for it. */
export function paintButton(button: Image, color: ButtonColor, caption?: Label): void {
  button.skin = buttonSkin(color, button.skin.includes('btn_pubilc_sm'));
  const label = caption ?? (button instanceof Button ? button.caption : undefined);
  if (label) Object.assign(label, captionLook(color));
}
