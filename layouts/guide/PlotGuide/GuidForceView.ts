/*
 * Lays four tap-taking bands under a skip dialog that starts hidden. The dialog's dark picture
 * fills the screen and takes taps too.
 */
import { box, button, image, label, numbered, picture, ribbon, sheet, view } from '../../kit/index.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * An alpha of 0 hides the band while touch stays on. All four start as the same 20 by 20 square in
 * the corner and need placing before they surround anything.
 */
const band = { kind: 'mask', x: 0, y: 0, w: 20, h: 20, alpha: 0, touch: true } as const;

const question = box(
  '',
  [
    sheet({ as: 'x_panelBg', x: 0, y: 34, w: 560, h: 300, touch: true }),
    ribbon({ as: 'x_title', text: '提示' }, { centerX: 0, y: 0, w: 360 }),
    label('x_content', '当前可能卡新手，是否跳过新手指引？', { size: 24, align: 'center', ground: 'silk', y: 140 }),
    button('x_noBtn', 'blue', '取消', { x: 92, y: 230 }),
    button('x_okBtn', 'yellow', '确定', { x: 310, y: 230 }),
  ],
  { centerX: 0, centerY: -40 },
);

/** Four unseen bands that take all taps beside the guide's target, and the offer to skip the guide. */
export default view([
  ...numbered('x_guidMask', 4, (as) => image(as, 'PublicImage/img_public_mask.png', band)),
  box('x_jumpBox', [picture('PublicImage/img_black_mask80.png', { ...whole, w: 0, h: 0, touch: true }), question], {
    ...whole,
    w: 0,
    h: 0,
    name: '跳过引导弹窗',
    hidden: true,
    sample: true,
  }),
]);
