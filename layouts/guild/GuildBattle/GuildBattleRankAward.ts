/*
 * Puts two column heads over the list of grades, under two tabs, with a note below.
 */
import { flatList, group, inset, label, popup, tabs } from '../../kit/index.ts';

/**
 * The heads share this line; their x values, 20 and 214, roughly follow the grade and the awards
 * in the list's cells.
 */
const head = { bold: true, tone: 'caption', align: 'center', y: 10 } as const;

/** What a guild's members win for each grade that it reaches. */
export default popup({ title: '段位奖励', w: 704, h: 900, tabs: tabs('x_btn', ['首达奖励', '段位奖励']) }, [
  group(
    [
      label('x_l_flex_title_1', '段位', { ...head, x: 20, w: 180 }),
      label('x_l_flex_title_2', '奖励', { ...head, x: 214, w: 410 }),
    ],
    { h: 32 },
  ),
  inset(flatList('x_l_list', { cell: 'GuildBattle/GuildBattleRankAwardItem', gap: 4 }), { pad: 8 }),
  label('x_l_tips', '赛季内首次达到段位的奖励通过邮件发放', { style: 'minor', align: 'center' }),
]);
