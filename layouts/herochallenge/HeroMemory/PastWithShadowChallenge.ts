import { box, inset, list, popup, scroll, tabs } from '../../kit/index.ts';

/** The player's fights in the past chapters, and their stories to hear again. */
export default popup({ title: '回忆录', w: 704, h: 960, tabs: tabs('x_btn', ['挑战记录', '剧情回顾']) }, [
  box(
    '',
    [
      box('x_recordBox', [
        inset(
          list('x_list1', { cell: 'HeroMemory/PastWithShadowChallengeRecordItem', gap: 8, empty: '暂无战报数据' }),
          {
            pad: 12,
          },
        ),
      ]),
      box('x_reviewBox', [inset(scroll('x_panel', []), { pad: 14 })], { hidden: true }),
    ],
    { w: 0, h: 0 },
  ),
]);
