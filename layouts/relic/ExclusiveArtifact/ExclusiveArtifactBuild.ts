/*
 * Lays out one popup for two tasks: activating an artifact and raising it level by level. The
 * parts for both tasks share the same places, and some of them start hidden, like the button for
 * the highest level, so whoever fills the popup has to switch visibility as well as set texts and
 * lists.
 */
import { awardStrip, box, button, group, inset, label, list, popup } from '../../kit/index.ts';
import { artifactStep, artifactTile, effectPlate, showcase } from '../../shared/relics.ts';

/**
 * Start of the paths of the list cells: with AddItem it gives
 * ExclusiveArtifact/ExclusiveArtifactAddItem.
 */
const cells = 'ExclusiveArtifact/ExclusiveArtifact';

/** Activates an exclusive artifact, and then enhances it. */
export default popup(
  {
    title: { as: 'x_title', text: '专属神器强化' },
    w: 640,
    foot: [
      button('x_closeBtn', 'blue', '关闭'),
      button('x_btn', 'yellow', '强化', { dot: 'x_red' }),
      button('x_max', 'grey', '已满级', { hidden: true }),
    ],
  },
  [
    group([artifactTile('single', { centerX: 0, y: 0, hidden: true }), artifactStep('x_stepBox', { x: 0, y: 0 })], {
      w: 568,
      h: 128,
    }),
    inset(
      box(
        '',
        [
          label('x_attTitle', '属性提升', { style: 'heading', x: 0, y: 0 }),
          list('x_addList', { cell: `${cells}AddItem`, x: 0, y: 30, w: 300, h: 152, hidden: true }),
          list('x_changeList', { cell: `${cells}BuildBasicList`, x: 0, y: 30, w: 350, h: 152 }),
          showcase({ right: 0, y: 0 }),
        ],
        { w: 528, h: 182 },
      ),
    ),
    effectPlate('强化效果', 160, list('x_effectList', { cell: `${cells}BuildList`, x: 20, y: 50, w: 470, h: 20 })),
    awardStrip('x_costs', { w: 568, size: 84, gap: 16, pack: 'middle', sample: 2 }),
    label('x_condition', '降龙尊者达到天品5星后可强化', { style: 'bad', align: 'center' }),
  ],
);
