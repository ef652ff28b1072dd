import { button, label, picture, popup } from '../../kit/index.ts';

/** The server can't be entered now. */
export default popup(
  { title: '天门未开', foot: [button('otherBtn', 'blue', '换服务器'), button('againBtn', 'yellow', '再试一次')] },
  [
    picture('SelectService/upHold.png', { kind: 'greyBuilding', sign: '7', h: 190, centerX: 0 }),
    label('tipLabel', '「青丘烟雨」维护中，请稍后再来', { lines: 2, align: 'center', left: 0, right: 0 }),
  ],
);
