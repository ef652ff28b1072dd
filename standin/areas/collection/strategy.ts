/** The strategy guide. Its pages are files below `resources/`. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Rows } from '../../area.ts';
import { builtIn } from '../activity/listing.ts';
import { npcTeam } from '../battle/foes.ts';

/**
 * Follows the `type1` numbers 1 to 4 of `chapters`, so a fifth chapter there would need this one
 * moved up.
 */
const LINE_UPS = 5;
/**
 * Each line-up takes a block of 20 ids from here: its own team starts the block and the opponents
 * start 10 later. For the second line-up that is 989020 and 989030.
 */
const FIRST_NPC = 989_000;

/**
 * The keys of `pages` become file names: `adventure` leads to `image/strategy/adventure.txt`, so a
 * key and its file must be renamed together.
 */
const chapters = [
  { type1: 1, strategyOne: '入门', pages: { adventure: '冒险', recruit: '招募' } },
  { type1: 2, strategyOne: '养成', pages: { heroes: '英雄', gear: '装备' } },
  { type1: 3, strategyOne: '战斗', pages: { classes: '职业' } },
  { type1: 4, strategyOne: '资源', pages: { daily: '每日必做' } },
];

/**
 * `heroIds` is split off because `rows` spreads `texts` straight into a table row. The opponents
 * are built without it, at strength 0.6.
 */
const lineUps = [
  {
    teamName: '烈阳速攻',
    heroIds: [206, 105, 205, 102, 304],
    teamTrait: '先手爆发，速战速决',
    teamCore: '后羿、涂山月',
    teamSynopsis: '摆渡人挡在最前，望舒增益全队，后羿与涂山月集中火力，逐个击破。',
  },
  {
    teamName: '不动如山',
    heroIds: [503, 506, 301, 504, 406],
    teamTrait: '两名前排，越战越勇',
    teamCore: '蚩尤、刑天',
    teamSynopsis: '蚩尤与山君分担伤害，青丘姬稳住血线，为刑天争取输出的时间。',
  },
  {
    teamName: '平民开荒',
    heroIds: [101, 202, 104, 203, 505],
    teamTrait: '容易集齐，升星便宜',
    teamCore: '夜游神',
    teamSynopsis: '资源先给夜游神，其余英雄够用即可；招到更好的英雄后再逐个替换。',
  },
].map(({ heroIds, ...texts }, index) => ({
  texts,
  ours: npcTeam({ firstId: FIRST_NPC + index * 20, lv: 60, heroIds }),
  theirs: npcTeam({ firstId: FIRST_NPC + index * 20 + 10, lv: 60, strength: 0.6 }),
}));

builtIn([ActivityCMD.GONGLUE]);

export const rows: Rows = {
  strategyConfig: [
    ...chapters.flatMap(({ pages, ...chapter }) =>
      Object.entries(pages).map(([file, strategyTwo]) => ({
        ...chapter,
        strategyTwo,
        strategyText: `image/strategy/${file}.txt`,
      })),
    ),
    { type1: LINE_UPS, strategyOne: '阵容', strategyTwo: '推荐阵容' },
  ],
  battleArrayConfig: lineUps.map(({ texts, ours, theirs }) => ({
    ...texts,
    usedHeroes: ours.npc,
    usedEnemies: theirs.npc,
  })),
  npcConfig: lineUps.flatMap(({ ours, theirs }) => [...ours.rows, ...theirs.rows]),
};
