/*
 * Lays out the arena panel of ranking awards: a poster with title and note, the list of bands, and
 * the player's own row fixed below it. The list is held by top and bottom, so it takes up the
 * extra height of a taller screen.
 */
import {
  awardStrip,
  darkPlate,
  flatList,
  group,
  image,
  label,
  on,
  ownRowGround,
  panelGround,
  picture,
  type Scene,
  view,
} from '../../kit/index.ts';
import { ARENA_WINDOW } from '../../shared/arenaScreen.ts';

/**
 * The medal and the words for the rank share one middle, 60 + 68 / 2 = 14 + 160 / 2 = 94, and are
 * meant to take turns. The row's top is 212 + 116 = 328 from the foot, and the list stops at 336,
 * so changes in height need both numbers.
 */
const own = group(
  [
    ownRowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_rankLab', '我的排名', { style: 'caption', size: 18, align: 'center', x: 14, y: 14, w: 160 }),
    image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 60, y: 40, w: 68, hidden: true }),
    label('x_rank', '未上榜', { style: 'name', size: 28, align: 'center', x: 14, y: 54, w: 160 }),
    awardStrip('x_myAward', { size: 88, x: 200, y: 13, w: 454, gap: 12, pack: 'end' }),
  ],
  { x: 14, bottom: 212, w: 692, h: 116, ground: 'silk' },
);

/** What the places win, each day or at the end of the season. */
export default {
  ...view([
    panelGround(),
    picture('ArenaUi/Sheet/img_jjc_12.png', { x: 15, y: 120, w: 690, h: 190 }),
    label('x_title', '每日排名奖励', { style: 'title', size: 40, ground: 'scenery', x: 48, y: 160 }),
    on(darkPlate({ x: 40, y: 232, w: 440, h: 40 }), [
      label('x_note', '每日 21:00 按排名结算，奖励通过邮件发放', { align: 'center', top: 9 }),
    ]),
    flatList('x_list', { cell: 'Arena/ArenaAwardItem', gap: 4, x: 14, w: 692, top: 320, bottom: 336 }),
    own,
  ]),
  shown: 'panel',
  window: ARENA_WINDOW,
} satisfies Scene;
