import { flatList, inset, label, popup, tabs } from '../../../kit/index.ts';

/** Chests for the places that the player has taken, and those in them. */
export default popup({ title: '荣耀殿堂', w: 704, h: 900, tabs: tabs('x_tab', ['荣耀', '秘藏']) }, [
  inset(
    flatList('x_list', {
      cell: 'Game2/HuangChengZb/HuangChengZbDtItem',
      gap: 4,
      empty: '攻占设有秘藏的关隘后，可在此领取',
    }),
    {
      pad: 8,
    },
  ),
  label('x_note', '攻占关隘越多，荣耀越盛，每周一重新计算', { style: 'minor', align: 'center' }),
]);
