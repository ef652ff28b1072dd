/*
 * Lays out one skill or talent as a square icon with a badge whose seal tells the kind.
 */
import { cell, iconButton, image } from '../../kit/index.ts';

/**
 * Both badges spread this, so x_talent takes the very place of x_skillType. It ends at 70 + 40 =
 * 110, which is 4 beyond the cell.
 */
const badge = { x: 70, y: -4, w: 40, outside: 'it hangs over the corner' } as const;
const seal = (word: string) => ({ kind: 'blueSeal', word }) as const;

/** A skill or a talent. */
export default cell(106, 106, [
  iconButton('x_icon', 'image/SkillIcon/skill12.png', { x: 0, y: 0, w: 106 }),
  image('x_skillType', 'Hero/img_tips3.png', {
    ...badge,
    ...seal('普'),
    also: { 'Hero/img_tips1.png': seal('技'), 'Hero/img_tips2.png': seal('被') },
  }),
  image('x_talent', 'Hero/img_tips4.png', { ...badge, ...seal('天'), hidden: true }),
]);
