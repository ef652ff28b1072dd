/*
 * Reports a won trial: the level passed, the current rank, and the award that this rank would
 * bring.
 */
import { button, hbox, label, text } from '../../kit/index.ts';
import { awards, caption, note, resultPopup } from '../../shared/fightResult.ts';

/**
 * The button for returning starts hidden, so two of the three are visible at first: confirm and
 * next level.
 */
const foot = [
  button('x_okBtn', 'blue', '确定'),
  button('x_nextBtn', 'yellow', '下一层'),
  button('x_returnBtn', 'yellow', '返回试炼', { hidden: true }),
];

export default resultPopup({ title: '试炼战果', foot }, [
  hbox('x_levelBox', [note('已通过：'), label('x_level2', '第12层 第5关', 'name')], { gap: 6, centerX: 0 }),
  hbox('x_rankBox', [note('当前排行：'), label('x_rank2', '暂未上榜', 'name')], { gap: 6, centerX: 0 }),
  text('排名奖励每日0点通过邮件发送', { style: 'minor', align: 'center' }),
  caption('当前排名奖励', 'x_titleTxt'),
  awards(),
]);
