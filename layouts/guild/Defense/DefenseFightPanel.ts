/*
 * Lays two tab pages over each other in one popup: the first counts the cities and lists them, the
 * second shows the player's own line-up above the teams on guard. The second page starts hidden,
 * and the tab words stand in the same order as the pages. In both pages the long list ends at y
 * 730, ten short of the page's height.
 */
import { box, group, inset, label, list, popup, tabList } from '../../kit/index.ts';

/**
 * Shared by both pages, so that they cover the same ground when the tab changes. Its y of 8 and
 * height of 740 add up to 748, the height of the group around them; change these together.
 */
const BODY = { x: 0, y: 8, w: 664, h: 740 } as const;

/** The guild's cities, and the members who guard them. */
export default popup({ title: '军情', w: 704, tabs: tabList('x_btnList', { words: ['城池', '驻守'] }) }, [
  group(
    [
      box(
        'x_box1',
        [
          label('x_numLab1', '全部城池', { style: 'caption', x: 20, y: 8 }),
          label('x_cityNum1', '104', { bold: true, x: 112, y: 8 }),
          label('x_numLab2', '我方城池', { style: 'caption', x: 340, y: 8 }),
          label('x_cityNUm2', '12', { style: 'good', x: 432, y: 8 }),
          inset(list('x_list1', { cell: 'Defense/DefenseCityInfoList', gap: 4, empty: '本公会尚无城池' }), {
            pad: 10,
            x: 0,
            y: 40,
            w: 664,
            h: 690,
          }),
        ],
        BODY,
      ),
      box(
        'x_box2',
        [
          label('x_lab3', '我的阵容（驻守于凤鸣主城）', { style: 'heading', x: 8, y: 6 }),
          list('x_heroList', { cell: 'Equip/EquipHeroList', rows: 1, gap: -7, x: 19, y: 38, w: 626, h: 110 }),
          label('x_lab4', '驻守队伍（12）', { style: 'caption', x: 8, y: 152 }),
          inset(list('x_list2', { cell: 'Defense/DefenseTeamItem', gap: 4, empty: '暂无成员驻守' }), {
            pad: 10,
            x: 0,
            y: 180,
            w: 664,
            h: 550,
          }),
        ],
        { ...BODY, hidden: true },
      ),
    ],
    { w: 664, h: 748 },
  ),
]);
