import {
  awardStrip,
  button,
  fullPanel,
  group,
  iconButton,
  inset,
  label,
  list,
  row,
  space,
  vbox,
} from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** The past chapters, of which the first lies at the foot. */
export default fullPanel(
  {
    title: '往日之影',
    foot: [
      vbox('', [label('x_activity2', '活动时间 12月28日-12月31日', { size: 18 }), timeLeft('x_time2')], { gap: 6 }),
      button('x_recordBtn', 'blue', '回忆录'),
      button('x_awardBtn', 'yellow', '章节奖励', { dot: 'x_red1' }),
    ],
  },
  [
    row(
      [
        group(
          [
            label('x_awardTips1', '通关第12章可获得', { style: 'heading', x: 12, y: 4 }),
            label('x_awardPass2', '章节通关进度 (2/3)', { style: 'strong', x: 12, y: 40 }),
          ],
          { w: 252, h: 64 },
        ),
        awardStrip('x_awardList', { size: 64, w: 330, sample: 4 }),
        space,
        iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { w: 42, area: [64, 64] }),
      ],
      { h: 66 },
    ),
    inset(list('x_panel', { cell: 'HeroMemory/PastWithShadowView', gap: 10 }), { pad: 12 }),
  ],
);
