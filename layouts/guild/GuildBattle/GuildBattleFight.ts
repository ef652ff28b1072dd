/*
 * Lays out the battle map: a scrolling list of road stretches over a fixed ground, with the score
 * on top and a strip of signs at the foot. The list runs from 104 below the top to 88 above the
 * bottom, so its ends pass beneath the score and the strip, which therefore come after it. The
 * foot signs count from the right in steps of 92: places 0 to 3 stand at 24, 116, 208 and 300, the
 * round button takes place 4 at 392, and the rules button the sixth place. A new sign needs a free
 * place and room on the strip.
 */
import {
  awaited,
  box,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  label,
  list,
  on,
  type Part,
  picture,
  type Scene,
  text,
  times,
  view,
} from '../../kit/index.ts';
import { battleSign } from '../../shared/guildBattle.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/** A guild with the stars that it has taken. */
const guild = (place: 1 | 2, result: string, name: string, x: number): Part =>
  on(darkPlate({ x, y: 112, w: 286, h: 76, touch: true }), [
    label(`x_name${place}`, name, { style: 'heading', tone: 'title', align: 'center', x: 8, y: 12, w: 270 }),
    hbox('', [picture('PublicImage/img_big_star_1.png', { w: 28 }), label(`x_satrNum${place}`, '128', 'name')], {
      gap: 8,
      centerX: 0,
      y: 42,
    }),
    image(result, '', { x: place === 1 ? 8 : 216, y: 12, w: 60, h: 60, sample: `Arena/img_arena_2${4 - place}.png` }),
  ]);

/**
 * The guild plates cover 8 to 294 and 426 to 712, which leaves 132 in the middle for the versus
 * picture of 88. Each plate puts its result at the outer edge, at 8 for the first and 216 for the
 * second. The lower plate starts at 194, 6 below them, and ends at 256, the height of the group.
 * The numbers 1 and 2 also go into the names x_name and x_satrNum, so they must stay as they are.
 */
const standing = group(
  [
    picture('GuildBattle/standingGround.png', { kind: 'topBar', x: 0, y: 100, w: 720, h: 164, touch: true }),
    guild(1, 'x_ownResult', '四海同心盟', 8),
    picture('RankMatch/RankMatch_vs.png', { centerX: 0, y: 106, w: 88 }),
    guild(2, 'x_enemyResult', '听雪楼', 426),
    on(darkPlate({ x: 8, y: 194, w: 704, h: 62, touch: true }), [
      awaited(
        image('x_rankIcon', 'GuildBattle/grade9.png', {
          kind: 'sign',
          sign: 'laurels-trophy:gold',
          x: 12,
          y: 5,
          w: 52,
        }),
      ),
      awaited(
        image('x_rankImg', 'GuildBattle/gradeName9.png', {
          kind: 'lettering',
          word: '王者 3',
          x: 68,
          y: 6,
          w: 104,
          h: 26,
        }),
      ),
      hbox('', [text('积分', { size: 18, tone: 'caption' }), label('x_integral', '12860', { bold: true })], {
        gap: 6,
        x: 76,
        y: 35,
      }),
      label('x_overTime', '07:59:59后结束', { style: 'heading', align: 'center', x: 186, y: 20, w: 230 }),
      hbox('', [text('剩余进攻', 'caption'), label('x_numLab2', '2/2', 'good')], { gap: 8, x: 428, y: 21 }),
      hbox('', [text('加成', 'caption'), label('x_buffAdd', '30%', 'good')], { gap: 6, x: 564, y: 21 }),
      iconButton('x_buffBtn', 'PublicImage/public_wenHao.png', { w: 34, area: [60, 60], x: 660, y: 14 }),
    ]),
  ],
  { left: 0, top: 0, w: 720, h: 256 },
);

/**
 * Starts hidden. It opens 4 below the score, which ends at 256, and its right edge, 328 + 384 =
 * 712, lines up with the plate above. It comes after the list and the score, so it covers the map
 * when shown.
 */
const bonus = box(
  'x_buffBg',
  [
    on(darkPlate({ x: 0, y: 0, w: 384, h: 84 }), [
      text('进攻废墟可提升全公会的加成', { x: 20, y: 16 }),
      label('x_buffLab2', '攻击、防御、生命同时提升，上限30%', { x: 20, y: 48, style: 'good', size: 18 }),
    ]),
  ],
  { x: 328, y: 260, w: 384, h: 84, hidden: true },
);

/** One of the signs beside the back button, counted from the right. */
const atFoot = (as: string, words: string, sign: string, place: number, red?: string): Part =>
  battleSign(as, words, sign, { right: 24 + 92 * place, bottom: 112, ...(red && { dot: red }) });

/** The land of one side with its cities, and how the battle stands. */
export default {
  ...view([
    image('x_ground', 'GuildBattle/warRoad4.jpg', {
      kind: 'warRoad',
      also: { 'GuildBattle/warRoad3.jpg': { kind: 'warRoad' } },
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      w: 720,
      touch: true,
    }),
    list('x_list', {
      cell: 'GuildBattle/GuildBattleFightList',
      left: 0,
      right: 0,
      top: 104,
      bottom: 88,
      sample: times(4, (i) => (i ? {} : { x_slot1: false, x_slot2: false })),
    }),
    standing,
    bonus,
    darkPlate({ left: 158, right: 8, bottom: 98, h: 98, touch: true }),
    rulesButton('x_explain', { right: 36 + 92 * 5, bottom: 124 }),
    atFoot('x_awardBtn', '宝箱', 'chest:wood:gold:t', 0, 'x_awardBtnRed'),
    atFoot('x_recordBtn', '战报', 'tied-scroll:paper', 1),
    atFoot('x_fightAwardBtn', '功勋奖励', 'present:red', 2),
    atFoot('x_fightRankBtn', '功勋榜', 'podium:gold', 3),
    iconButton('x_emenyBtn', 'GuildBattle/img_battle_32.png', {
      kind: 'roundButton',
      sign: 'checked-shield:blue',
      words: '换边',
      also: { 'GuildBattle/img_battle_26.png': { kind: 'roundButton', sign: 'crossed-swords:steel' } },
      right: 24 + 92 * 4,
      bottom: 112,
      w: 72,
    }),
  ]),
  shown: 'panel',
} satisfies Scene;
