/*
 * Lays out a popup with two tabs over two boxes that fill the same area, the second of them hidden
 * at first. The friends' page is a single list; the own page has the hero already lent on top and
 * the heroes still free to choose below. The tip stands under both pages, so it is visible on
 * either tab.
 */
import { box, button, flatList, group, label, listGround, type Part, popup, tabs, text } from '../../kit/index.ts';
import { lentHero } from '../../shared/lentHero.ts';

const PAGE = { x: 0, y: 0, w: 664, h: 790 } as const;

/** A list on its ground, below a heading. It follows the height of its box. */
const heroes = (as: string, cell: string, top: number, empty: string): Part[] => [
  listGround({ left: 0, right: 0, top, bottom: 0 }),
  flatList(as, { cell: `LianYuTrial/${cell}`, gap: 4, x: 14, w: 636, top: top + 10, bottom: 10, empty }),
];

/**
 * The group has the 636 by 122 size of the cells in the lists, so the button at 549, 65 stands
 * just where those cells have theirs. It ends at 42 + 122 = 164, inside the 170 after which the
 * list of free heroes begins.
 */
const lent = box(
  'x_lentBox',
  [
    text('已派遣英雄', { style: 'heading', x: 14, y: 12 }),
    group([...lentHero(), button('x_takeBack', 'blue', '撤回', { small: true, x: 549, y: 65, anchor: 0.5 })], {
      x: 14,
      y: 42,
      w: 636,
      h: 122,
    }),
  ],
  { x: 0, y: 0, w: PAGE.w, h: 170 },
);

/** Friends' heroes on one page, the player's own on the other. */
export default popup({ title: '英雄支援', w: 704, h: 966, tabs: tabs('x_btn', ['好友支援', '我的支援']) }, [
  group(
    [
      box('x_friendBox', heroes('x_list1', 'LianYuSupportItem1', 0, '暂无好友支援信息'), PAGE),
      box(
        'x_ownBox',
        [
          lent,
          box(
            'x_rest',
            [
              text('可选择英雄', { style: 'heading', x: 14, y: 12 }),
              ...heroes('x_list2', 'LianYuSupportItem2', 42, ''),
            ],
            { left: 0, right: 0, top: 170, bottom: 0 },
          ),
        ],
        { ...PAGE, hidden: true },
      ),
      label('x_tips', '每次只能借用一名好友英雄，战力过高的英雄无法借用', {
        style: 'minor',
        align: 'center',
        x: 0,
        y: 802,
        w: PAGE.w,
      }),
    ],
    { w: PAGE.w, h: 826 },
  ),
]);
