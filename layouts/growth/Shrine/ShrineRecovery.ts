/*
 * Asks which qualities to recycle through five tick boxes, then previews the yield. The award
 * strip and the words for an empty result share one group of 448 by 94.
 */
import { awardStrip, button, grid, group, inset, label, popup, text } from '../../kit/index.ts';
import { tickBox } from '../../shared/tickBox.ts';

/**
 * Order sets the part names: the first entry becomes x_quality1 with x_tick1, the last x_quality5
 * with x_tick5.
 */
const qualities = ['绿色', '蓝色', '紫色', '橙色', '红色'];

/** Recycles war souls or relics by quality. */
export default popup({ title: '一键回收', foot: [button('x_okBtn', 'red', '回收')] }, [
  label('x_askLab', '是否将以下品质圣物进行回收', { style: 'heading', centerX: 0 }),
  grid(
    qualities.map((words, i) => tickBox({ as: `x_quality${i + 1}`, tick: `x_tick${i + 1}`, words })),
    { columns: 3, gap: 60, gapY: 16, centerX: 0 },
  ),
  text('回收可得', 'heading'),
  inset(
    group(
      [
        awardStrip('x_list', { pack: 'middle', x: 0, y: 0, w: 448 }),
        label('x_emptyLab', '没有可以回收的战魂', { tone: 'minor', align: 'center', y: 37, sample: '' }),
      ],
      { w: 448, h: 94 },
    ),
  ),
]);
