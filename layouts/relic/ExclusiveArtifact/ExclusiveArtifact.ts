/*
 * Lays out a popup for one hero's artifact: a head with icon, names and score, then the attributes
 * beside a showcase, then the effect of enhancing. The last strip is 568 wide and holds the cost,
 * the condition and the notice of the highest level. Cost and condition fit side by side, since
 * the strip of costs ends at 60 + 210 = 270 and the condition starts at 568 - 290 = 278. The
 * notice is centred over both and starts hidden.
 */
import {
  awardStrip,
  box,
  button,
  column,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  popup,
  row,
  space,
  text,
} from '../../kit/index.ts';
import { effectPlate, showcase } from '../../shared/relics.ts';

/**
 * The glow's box has the icon's rectangle and follows it, so what is put there lies over the icon.
 * `space` takes up the free width and pushes the tip button to the right end.
 */
const head = row(
  [
    group(
      [
        image('x_icon', 'image/PropIcon/props42.png', { x: 0, y: 0, w: 94 }),
        box('x_glow', [], { x: 0, y: 0, w: 94, h: 94 }),
        image('x_inactive', 'PublicImage/img_unlock.png', { x: 56, y: 52, w: 36, hidden: true }),
      ],
      { w: 94, h: 94 },
    ),
    column(
      [
        label('x_name', '沧海明月珠+10', { style: 'name', tone: 'quality5' }),
        hbox('', [text('专属神器', 'caption'), label('x_heroName', '降龙尊者', 'minor')], { gap: 12 }),
        hbox('', [text('评分:', 'caption'), label('x_score', '128600', 'good')], { gap: 8 }),
      ],
      { w: 300 },
    ),
    space,
    iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { w: 42, area: [64, 64] }),
  ],
  { gap: 20, align: 'start', h: 94 },
);

/** A hero's exclusive artifact: what it gives now and later, and the ways to enhance and reset it. */
export default popup(
  {
    title: '专属神器',
    w: 640,
    foot: [button('x_resetBtn', 'blue', '重置'), button('x_buildBtn', 'yellow', '强化', { dot: 'x_red' })],
  },
  [
    head,
    inset(
      row(
        [
          column(
            [
              text('基础属性:', 'heading'),
              list('x_attList', { cell: 'ExclusiveArtifact/ExclusiveArtifactBasicList', gap: 14, w: 340, h: 136 }),
            ],
            { w: 340 },
          ),
          space,
          showcase(),
        ],
        { align: 'start', gap: 0, h: 172 },
      ),
    ),
    effectPlate('强化效果:', 176),
    box(
      '',
      [
        box('x_costBox', [
          text('消耗', { style: 'heading', x: 0, y: 30 }),
          awardStrip('x_costs', { x: 60, y: 0, w: 210, size: 84, sample: 2 }),
        ]),
        label('x_condition', '降龙尊者达到天品5星后可强化', {
          style: 'bad',
          align: 'right',
          lines: 2,
          right: 0,
          y: 30,
          w: 290,
        }),
        label('x_max', '已强化至最高等级', { style: 'heading', tone: 'good', align: 'center', y: 30, hidden: true }),
      ],
      { w: 568, h: 84 },
    ),
  ],
);
