/*
 * Shows two sets of attributes of one piece side by side, the current ones and the washed ones,
 * with an arrow between them. Both columns come from one helper, so they can differ only in part
 * names and heading. The foot holds the choice to keep or replace.
 */
import { button, column, inset, label, type Part, picture, popup, row, text } from '../../kit/index.ts';
import { attributeLines } from '../../shared/equipment.ts';

/**
 * The prefix names three parts: x_now gives x_nowList, x_nowSuit and x_nowSteps. Two columns of
 * 262, the arrow of 36 and two gaps of 4 take 568 of the popup's 640.
 */
const side = (as: string, heading: string): Part =>
  inset(
    column([
      text(heading, { style: 'name', centerX: 0 }),
      text('装备属性', 'heading'),
      attributeLines(`${as}List`, 5),
      label(`${as}Suit`, '套装：破军', 'heading'),
      label(`${as}Steps`, '2件套：攻击+6%\n4件套：暴击率+5%\n6件套：暴击伤害+15%', { size: 18 }),
    ]),
    { w: 262, pad: 18 },
  );

/** What a wash has rolled, beside what the piece has. */
export default popup(
  {
    title: '洗炼结果',
    w: 640,
    foot: [button('x_keepBtn', 'blue', '暂不替换'), button('x_replaceBtn', 'yellow', '替换')],
  },
  [
    row(
      [
        side('x_now', '当前属性'),
        picture('Equip/nextArrow.png', { kind: 'arrow', w: 36 }),
        side('x_washed', '洗炼后属性'),
      ],
      { gap: 4 },
    ),
  ],
);
