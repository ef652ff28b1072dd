/*
 * The page of a ranking race. The leader and the first prize stand on the stage; below come the
 * two times, the list of places, and a strip with the player's own rank, sum and awards. Several
 * fields share a spot, so code has to choose which of them show.
 */
import {
  awardStrip,
  button,
  darkPlate,
  figure,
  flatList,
  group,
  hbox,
  headIcon,
  image,
  label,
  ownRowGround,
  picture,
  text,
} from '../../kit/index.ts';
import { drawPage } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * x_firstBox and x_rankNeed both start at 134, 292, so text in the second calls for hiding the
 * first. The name may grow to 240 and then ends at 374, just before the medal at 380.
 */
const leader = [
  darkPlate({ x: 27, y: 180, w: 430, h: 276 }),
  label('x_lab3', '活动期间消耗元宝越多排名越高，结束后按名次邮件发放奖励', {
    size: 18,
    lines: 2,
    leading: 4,
    x: 44,
    y: 192,
    w: 400,
  }),
  headIcon('x_headRunTime', { x: 40, y: 244, w: 84, touch: true }),
  picture('PublicImage/img_rank_1.png', { x: 380, y: 252, w: 64 }),
  label('x_name', 'S12.一剑霜寒十四州', { style: 'name', size: 22, x: 134, y: 256, maxWidth: 240 }),
  hbox('x_firstBox', [label('x_integralLab', '消耗元宝', 'minor'), label('x_integralNum', '1286万', 'strong')], {
    gap: 8,
    x: 134,
    y: 292,
  }),
  label('x_rankNeed', '', { style: 'minor', x: 134, y: 292, w: 240 }),
  text('榜首奖励', { style: 'strong', tone: 'title', x: 44, y: 334 }),
  awardStrip('x_awardList', { size: 84, x: 44, y: 362, w: 396 }),
  picture('Hero/heroStand.png', { kind: 'heroStand', x: 470, y: 402, w: 220 }),
  figure('x_user', { x: 580, y: 428 }),
  image('x_notHero', 'Arena/img_arena_11.png', { x: 490, y: 198, w: 180, hidden: true }),
];

/**
 * The rank comes as a picture or as words over the same spot, and the picture starts hidden.
 * x_nowVLab starts empty at a height between the caption and the sum, so it would run into them if
 * all three had text.
 */
const own = group(
  [
    ownRowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_myRankLab', '我的排名', { style: 'caption', size: 18, align: 'center', x: 14, y: 14, w: 100 }),
    image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 34, y: 40, w: 60, hidden: true }),
    label('x_myRank', '未上榜', { style: 'name', align: 'center', x: 14, y: 52, w: 100 }),
    label('x_myIntegralLab', '消耗元宝', { style: 'caption', size: 18, x: 130, y: 24 }),
    label('x_myIntegral', '1亿2865万', { style: 'heading', x: 130, y: 54 }),
    label('x_nowVLab', '', { style: 'heading', x: 130, y: 40, w: 380 }),
    awardStrip('x_myAward', { size: 66, x: 246, y: 19, w: 282, pack: 'end' }),
    button('x_againBtn', 'yellow', '提升排名', { small: true, right: 20, y: 30 }),
  ],
  { x: 15, bottom: 212, w: 690, h: 106, ground: 'silk' },
);

/**
 * The list is held at top and bottom, so it takes the height that is left. The strip below reaches
 * 212 + 106 = 318 from the bottom, which leaves 6 up to the list's 324.
 */
export default drawPage(
  { backdrop: 'ActivityRank/racePeaks3.jpg', place: 'stairs', h: 300, onStage: leader, window: ['冲榜', '礼包'] },
  [
    timeLeft('x_time', { caption: 'x_lab1', words: '活动时间:', x: 24, y: 478 }),
    timeLeft('x_rushTime', { caption: 'x_lab2', words: '榜单刷新:', right: 24, y: 478 }),
    flatList('x_list', { cell: 'ActivityRank/ActivityRankList', gap: 4, left: 15, right: 15, top: 508, bottom: 324 }),
    own,
  ],
);
