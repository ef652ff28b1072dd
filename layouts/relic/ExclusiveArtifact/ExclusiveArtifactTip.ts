/*
 * Asks the player to confirm a paid reset, with the price in the question and the amount held
 * below it.
 */
import { button, hbox, image, label, type Part, popup } from '../../kit/index.ts';

/**
 * Both rows show the same small picture, so only the node name differs.
 */
const icon = (as: string): Part => image(as, 'image/smallIcon/smallIcon1_1.png', { w: 34 });

export default popup(
  { title: '提示', foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')] },
  [
    hbox(
      '',
      [
        label('x_ask', '是否消耗元宝', { size: 24 }),
        icon('x_costIcon'),
        label('x_askEnd', '200重置专属神器？', { size: 24 }),
      ],
      { gap: 4, centerX: 0, h: 70 },
    ),
    hbox('', [label('x_held', '当前拥有元宝：', 'caption'), icon('x_heldIcon'), label('x_heldNum', '12800', 'good')], {
      gap: 4,
      centerX: 0,
    }),
  ],
);
