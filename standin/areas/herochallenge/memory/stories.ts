/** The stories of hero memory: chapters, their levels, and what is said before and after each fight. */

interface Level {
  name: string;
  brief: string;
  /** [speaker's hero id or 0 for a voice, words] */
  before?: readonly Line[];
  /**
   * Both dialogues are optional, and a level may have neither, like the second one of the second
   * chapter. A missing one becomes plot 0 in the level's row.
   */
  after?: readonly Line[];
}
/**
 * The speaker has to be 0 or an id found in `heroes`, since the name and the picture are looked up
 * by it. With 0 the name stays blank and no picture is shown.
 */
export type Line = readonly [speaker: number, words: string];

/**
 * A chapter carries no id of its own: its position in `chapters` provides it, and the ids of its
 * levels and lent heroes follow from that.
 */
export interface Chapter {
  name: string;
  brief: string;
  /** The day of the activity on which it opens; 0: as soon as the chapters before it allow. */
  day: number;
  /** The heroes whom the chapter is about. They have to fight. */
  heroes: readonly number[];
  /** Other heroes who may join them. */
  friends: readonly number[];
  /**
   * Hero ids of the enemies. The three levels of the chapter share this list, and the generated
   * teams differ by the numbers passed along with it.
   */
  foes: readonly number[];
  /**
   * A tuple of three because level ids step by three for each chapter. A fourth level in the first
   * chapter would get id 4, which belongs to the first level of the second.
   */
  levels: readonly [Level, Level, Level];
}

/**
 * Order is meaningful. The fifth chapter gets id 5 and levels 13 to 15; putting a new one in front
 * of it would shift those ids, along with its lent heroes and the numbers of later dialogues.
 * Adding at the end leaves existing ids as they are.
 */
export const chapters: readonly Chapter[] = [
  {
    name: '洛水旧梦',
    brief: '洛水之畔，有人等了一百年，只为再听一次旧日的琴声。',
    day: 0,
    heroes: [102],
    friends: [106, 103, 306, 401, 204],
    foes: [502, 404, 501, 203],
    levels: [
      {
        name: '断弦',
        brief: '琴弦忽断，水下有什么东西醒了过来。',
        before: [
          [102, '这张琴，一百年没有断过弦了。'],
          [106, '水色不对。仙子，请退后一步。'],
        ],
        after: [[102, '弦断了可以再续，故人走了，却不知何处去寻。']],
      },
      { name: '照影', brief: '水中的倒影，比岸上的人多了一个。', before: [[102, '那不是我的影子。它在学我说话。']] },
      { name: '归舟', brief: '一叶小舟逆流而来，舟上空无一人。', after: [[102, '原来你一直在水里，替我守着这条河。']] },
    ],
  },
  {
    name: '射日余辉',
    brief: '九日已落，最后一支箭却始终没有离弦。',
    day: 0,
    heroes: [105],
    friends: [302, 301, 402, 305, 103],
    foes: [503, 404, 204, 502],
    levels: [
      {
        name: '焦土',
        brief: '大地仍在发烫，幸存的人围着一口枯井。',
        before: [[105, '水井干了，人心却还没有。跟我来。']],
        after: [[105, '还有一支箭。但愿永远用不上它。']],
      },
      { name: '残日', brief: '西山之后，有一点火光迟迟不肯熄灭。' },
      {
        name: '收弓',
        brief: '他把弓挂在墙上，从此只教孩子们射柳。',
        before: [[302, '你要放过它？它可是第十个。']],
        after: [[105, '天上总要留一个，不然谁来照亮回家的路。']],
      },
    ],
  },
  {
    name: '九尾情深',
    brief: '每断一尾，便换回一位故人。她只剩下最后一尾。',
    day: 0,
    heroes: [205],
    friends: [504, 206, 401, 403, 106],
    foes: [501, 203, 404, 502],
    levels: [
      {
        name: '青丘雪',
        brief: '青丘从不下雪，除了她离开的那一天。',
        before: [[504, '山下的人不值得你回头。']],
      },
      {
        name: '借命',
        brief: '鬼差的名簿上，有一个名字被水浸得看不清了。',
        before: [
          [205, '我来换他。老规矩，一条尾巴，一条命。'],
          [206, '这是第八条了，姑娘。船上记得清清楚楚。'],
        ],
        after: [
          [205, '他醒来以后，不会记得我。'],
          [206, '那就由我这个撑船的，替你记着。'],
        ],
      },
      { name: '灯下人', brief: '窗里的灯还亮着，她在门外站了一夜。', after: [[205, '够了。能看见这盏灯，就够了。']] },
    ],
  },
  {
    name: '忘川夜渡',
    brief: '渡过十万亡魂的人，有一夜载错了一位客人。',
    day: 3,
    heroes: [206],
    friends: [202, 201, 102, 304, 205],
    foes: [503, 501, 203, 204],
    levels: [
      { name: '夜客', brief: '客人付了船钱，却没有影子。', before: [[206, '上船吧。只是这条船，从不回头。']] },
      { name: '逆水', brief: '船行到一半，河水忽然倒流。', after: [[202, '它不是亡魂，它是来找人的。']] },
      {
        name: '抵岸',
        brief: '对岸的灯一盏盏亮起，像是有人等了很久。',
        after: [[206, '一百年，第一次有人在岸上等我。']],
      },
    ],
  },
  {
    name: '兵主遗恨',
    brief: '铜头铁额的兵主败过一次。那一战，史书只写了一半。',
    day: 6,
    heroes: [503],
    friends: [506, 505, 504, 402, 305],
    foes: [406, 302, 105, 103],
    levels: [
      { name: '起雾', brief: '大雾三日，两军都找不到对方。', before: [[503, '雾散之前，先让弟兄们吃顿饱饭。']] },
      {
        name: '指南',
        brief: '对面的车上，有一个木人始终指着南方。',
        before: [[506, '那木头人认得路，我们的人却认不得家。']],
      },
      { name: '不降', brief: '战旗倒下以后，他一个人又站了很久。', after: [[503, '败就败了。头可以断，不低。']] },
    ],
  },
];
