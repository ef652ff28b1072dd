/*
 * Shows one guild beast in a popup: icon, power and level on top, four attributes in an inset,
 * then a single row of skills. The attributes fall into two columns 270 apart and two rows 34
 * apart, so the fourth stands at x 280, y 34.
 */
import { group, image, inset, label, list, numbered, popup } from '../../kit/index.ts';
import { powerPlate } from '../../shared/arenaScreen.ts';
import { pressedSkill } from '../../shared/pressedSkill.ts';

/** A beast of the guild: how strong it is, and what it can do. */
const panel = popup({ title: { as: 'x_name', text: '九天麒麟' }, w: 640 }, [
  group(
    [
      image('x_icon', 'image/HeroHead/beast.png', { kind: 'item', sign: 'tiger-head:steel', x: 12, y: 0, w: 104 }),
      powerPlate({ x: 136, y: 4 }),
      label('x_lv', '120级', { style: 'heading', x: 142, y: 66 }),
    ],
    { w: 568, h: 104 },
  ),
  inset(
    group(
      numbered('x_att', 4, (as, n) =>
        label(as, '攻击 1286500', { bold: true, x: 10 + 270 * ((n - 1) % 2), y: n > 2 ? 34 : 0 }),
      ),
      { w: 528, h: 56 },
    ),
  ),
  list('x_skillList', { cell: 'Hero/HeroTipsItem', rows: 1, gap: 30, h: 116, w: 568 }),
]);

/**
 * The pressed skill's part joins the finished popup's own parts, not its content, so it is placed
 * by its own y and takes no room among the rows. It comes last, after all that the popup has
 * built.
 */
export default { ...panel, parts: [...panel.parts, pressedSkill({ y: 330 })] };
