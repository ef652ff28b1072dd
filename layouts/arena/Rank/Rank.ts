/*
 * Builds the rankings screen. Cards, a two-column catalogue and a full board share one space above
 * the player's own row; the cards start visible, while the other two and the filters over them
 * start hidden. The tab buttons and the rules button are added after the panel's own parts.
 */
import {
  box,
  button,
  fullPanel,
  group,
  hbox,
  iconButton,
  inset,
  label,
  list,
  type Part,
  type Scene,
  tabs,
} from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { ownRank, RANK_ROW, rankBoard } from '../../shared/rank.ts';
import { signFilter } from '../../shared/signFilter.ts';
import { framedTab } from '../../shared/tab.ts';
import { rankedHero } from './RankListCross.ts';

const TABS = [
  ['本服', 'podium:gold'],
  ['英雄', 'visored-helm:steel'],
  ['养成', 'horse-head:wood'],
  ['跨服', 'trophy-cup:gold'],
] as const;

/**
 * Names count from 1: index 0 gives x_btn1 with rank_tab1_0.png, and rank_tab1_1.png gets the same
 * word and sign. The red dot goes on the first tab alone, as spreading false adds nothing.
 */
const tab = ([word, sign]: (typeof TABS)[number], i: number): Part =>
  framedTab(
    iconButton(`x_btn${i + 1}`, `Rank/rank_tab${i + 1}_0.png`, {
      word,
      sign,
      also: { [`Rank/rank_tab${i + 1}_1.png`]: { word, sign } },
      ...(i === 0 && { dot: 'x_redImg' }),
    }),
    i + 1,
  );

/** Above the player's own row, which stands below every tab. */
const whole = { left: 0, right: 0, bottom: RANK_ROW.h + 8, w: 0, h: 0 } as const;
/**
 * Two RankImg cells, each 316 wide, fill the width exactly with the gap: 2 * 316 + 8 = 640.
 */
const cards = (as: string, cell: string, columns: number): Part =>
  inset(
    group([list(as, { cell, columns, gap: 8, w: 640, centerX: 0, top: 4, bottom: 4, empty: '暂无排行' })], {
      w: 0,
      h: 0,
    }),
    { pad: 8 },
  );

/**
 * The catalogue starts at 72 and the board at 76 to leave room for the kind tabs and the race
 * filter above them. The board is built with own: false because the player's row is added once
 * here, below every box.
 */
const panel = fullPanel({ title: '排行榜' }, [
  group(
    [
      box('x_cardBox', [cards('x_cardList', 'Rank/RankList', 1)], { ...whole, top: 0 }),
      box('x_catalogueBox', [cards('x_catalogue', 'Rank/RankImg', 2)], { ...whole, top: 72, hidden: true }),
      box('x_boardBox', [rankBoard({ score: '战力', cell: 'Rank/RankListCross', w: 640, own: false })], {
        ...whole,
        top: 76,
        hidden: true,
      }),
      box(
        'x_raceBox',
        [
          signFilter('race', { withoutAll: true, x: 24, y: 8 }),
          button('x_modeBtn', 'green', '英雄单榜', { small: true, x: 520, y: 10 }),
        ],
        { x: 0, y: 0, hidden: true },
      ),
      box('x_kindBox', [tabs('x_kind', ['坐骑', '法宝'])], { x: 8, y: 28, hidden: true }),
      group([ownRank(640, 178), rankedHero], { w: 640, h: RANK_ROW.h, centerX: 0, bottom: 0 }),
      label('x_note', '', { style: 'caption', align: 'center', left: 0, right: 0, top: 24 }),
    ],
    { w: 0, h: 0 },
  ),
]);

/**
 * The panel's parts must be spread in again, since this parts key replaces the one copied from the
 * panel.
 */
export default {
  ...panel,
  parts: [
    ...panel.parts,
    rulesButton('x_explain', { x: 124, bottom: 122 }),
    hbox('', TABS.map(tab), { right: 20, bottom: 95, w: 424, gap: 8, pack: 'end' }),
  ],
} satisfies Scene;
