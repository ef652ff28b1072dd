import { button, column, hbox, image, inset, label, popup, text } from '../../../kit/index.ts';
import { countRow } from '../../../shared/countPicker.ts';

/** How much the player bets on a team. */
export default popup(
  { title: '竞猜', w: 640, foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '下注')] },
  [
    label('x_team', '支持「凌云三侠」', { style: 'heading', align: 'center' }),
    inset(
      column(
        [
          countRow({ centerX: 0 }),
          hbox(
            '',
            [
              text('持有', 'caption'),
              image('', 'TeamZhengBaiSai/coin.png', { kind: 'sign', sign: 'two-coins:gold', w: 30 }),
              label('x_coins', '12860', { bold: true, tone: 'quality4' }),
            ],
            { centerX: 0, gap: 6 },
          ),
        ],
        { gap: 20 },
      ),
    ),
    text('猜中可获得双倍竞猜币', { style: 'note', align: 'center' }),
  ],
);
