/** How buttons look, for layouts and for code that changes a button's colour. */
const colors = {
  yellow: { label: '#7e4819', lip: '' },
  blue: { label: '#ffffff', lip: '#1c4f70' },
  red: { label: '#ffffff', lip: '#85232b' },
  green: { label: '#ffffff', lip: '#1c5c4c' },
  grey: { label: '#ffffff', lip: '#5a6472' },
} as const;

/** Yellow is the next step, blue the alternative, red destroys, green is a small helper, grey can't be used. */
export type ButtonColor = keyof typeof colors;

export const buttonSkin = (color: ButtonColor, small = false): string =>
  small
    ? `PublicImage/btn_pubilc_sm${color[0]!.toUpperCase()}${color.slice(1)}.png`
    : `PublicImage/btn_public_${color}.png`;

/** Colour and outline of the caption. */
export const captionLook = (color: ButtonColor) => {
  const { label, lip } = colors[color];
  return { color: label, stroke: lip ? 4 : 0, strokeColor: lip };
};
