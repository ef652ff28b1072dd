/*
 * Lays out the summon rules in a popup with five tabs: first the words of the rules, then the list
 * of odds below them.
 */
import { inset, label, popup, tabList, text } from '../../kit/index.ts';
import { oddsList } from '../../shared/drawResult.ts';

const tabs = tabList('x_panel', { words: ['坐骑召唤', '法宝炼制', '圣物召唤', '子女召唤', '逆天战魂'] });

export default popup({ title: '召唤说明', w: 704, h: 860, tabs }, [
  inset([
    label('x_txLab1', '规则说明', 'heading'),
    label('x_tips', '每次开启获得 1 点幸运值，幸运值满必出大奖。\n累计开启达到一定次数，还可领取额外奖励。', {
      lines: 2,
    }),
  ]),
  text('概率公示', { style: 'heading', x: 20 }),
  inset(oddsList('x_list')),
]);
