import { button, label, picture, popup } from '../../kit/index.ts';

/** The connection to the game server has ended. */
export default popup(
  { title: '连接中断', foot: [button('leaveBtn', 'blue', '返回登录'), button('againBtn', 'yellow', '重新连接')] },
  [
    picture('SelectService/upHold.png', { kind: 'greyBuilding', sign: '7', h: 190, centerX: 0 }),
    label('tipLabel', '与仙界的连接中断了，重新连接后可以继续游戏', { lines: 2, align: 'center', left: 0, right: 0 }),
  ],
);
