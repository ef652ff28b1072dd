import type { Button } from '../../engine/Button.ts';

/** Colour of the caption, and of its outline if it has one. */
const captions = {
  yellow: ['#7e4819'],
  blue: ['#ffffff', '#1c4f70'],
  grey: ['#ffffff', '#5a6472'],
} as const;

/** Yellow is the next step, blue the other way, grey cannot be used. */
export function paintButton(button: Button, colour: keyof typeof captions): void {
  const [color, strokeColor = ''] = captions[colour];
  button.skin = `PublicImage/btn_public_${colour}.png`;
  button.captionStyle = { color, strokeColor, stroke: strokeColor ? 4 : 0 };
}
