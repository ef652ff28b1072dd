/*
 * Asks before one customized hero replaces another, and warns that awards already taken can't be
 * claimed again.
 */
import { button, column, image, inset, label, type Part, popup, row, text } from '../../kit/index.ts';

/**
 * Number 1 is the hero to be replaced, 2 the new one; it ends the names of both nodes.
 */
const hero = (number: number): Part =>
  column(
    [
      image(`x_icon${number}`, `image/HeroHead/hero1${number}_5_6.png`, { w: 94, h: 94 }),
      label(`x_name${number}`, '降龙尊者', { style: 'strong', align: 'center', w: 94 }),
    ],
    { gap: 6 },
  );

export default popup(
  { title: '请选择英雄', foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')] },
  [
    row([hero(1), text('更换为', 'heading'), hero(2)], { gap: 40, centerX: 0 }),
    inset(
      label('x_text', '定制英雄只有1次更换机会，更换后已领取的免费奖励和专属礼包无法重复领取，是否确认更换？', {
        lines: 3,
      }),
    ),
  ],
);
