import { bar, box, darkPlate, hbox, image, label, list, numbered, on, text } from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import {
  altarButtons,
  altarTitle,
  arrowButton,
  cornerButton,
  footGround,
  inScenery,
  pointsEntry,
  scenery,
  sceneryPicture,
  stand,
  tipLine,
  turningLight,
} from '../../shared/altar.ts';

const POINT = { w: 0, h: 0 } as const;
const CENTRE = { x: 360, y: 420 } as const;

const mount = (as: string, x: number, y: number, scale: number) => box(as, [], { x, y, scale, ...POINT });

const mounts = [
  stand(126, 560, 190),
  stand(594, 560, 190),
  mount('x_mount1', 126, 554, 0.8),
  mount('x_mount3', 594, 554, 0.8),
  mount('x_mount2', 360, 640, 1.5),
  arrowButton('x_left', { x: 150, y: 640, mirrored: true }),
  arrowButton('x_right', { x: 522, y: 640 }),
  on(darkPlate({ as: 'x_yuLanLab', centerX: 0, y: 700, w: 280, h: 44, touch: true }), [
    hbox('', [label('x_mountName', '踏云白鹿', 'name'), text('坐骑预览', { tone: 'good', underline: true })], {
      gap: 12,
      centerX: 0,
      centerY: 0,
    }),
  ]),
];

/** A little higher than wide, so that it is drawn in this size and not enlarged. */
const art = (as: string, sign: string) =>
  image(as, `RecruitMount/${as}.png`, { kind: 'thing', sign, x: 0, y: 0, w: 280, h: 290, hidden: true });
const arts = [
  art('x_talismanArt', 'fire-bowl:gold:fire:t'),
  art('x_relicArt', 'jeweled-chalice:gold'),
  art('x_childArt', 'lotus:pink'),
  art('x_warSoulArt', 'dragon-head:violet'),
  art('x_applianceArt', 'battle-mech:wood'),
];

const ORBS = [
  [130, 540],
  [240, 610],
  [480, 610],
  [590, 540],
] as const;
const orb = (as: string, number: number) => {
  const [x, y] = ORBS[number - 1]!;
  return image(as, `RecruitMount/qiu${number}.png`, { x, y, w: 76, anchor: 0.5 });
};

const STEP = 104;
const counts = box(
  'x_countBox',
  [
    darkPlate({ x: 0, y: 0, w: 680, h: 118 }),
    label('x_countLab', '累计\n128次', { style: 'name', size: 22, align: 'center', x: 8, centerY: 0, w: 88 }),
    bar('x_countProgressT', 5 * STEP - 8, { color: 'gold', x: 96, y: 88 }),
    list('x_countList', {
      cell: 'AntiHeavenWarSoul/AntiHeavenWarSoulItem',
      rows: 1,
      x: 148,
      y: 2,
      w: 5 * STEP,
      h: 114,
    }),
  ],
  { x: 20, bottom: 442, ground: 'azure', hidden: true },
);
const luck = box(
  'x_luckBox',
  [
    bar('x_luckyProgressT', 420, { color: 'blue', label: 'x_luckLab', words: '100/100', centerX: 0, y: 0, h: 24 }),
    text('每次开启获得幸运值+1，幸运值满必出大奖', { size: 18, bold: true, align: 'center', y: 30 }),
  ],
  { x: 0, bottom: 568, w: 720, h: 50, hidden: true },
);

export default scene(
  'activity',
  [
    scenery('', [sceneryPicture('imBg', 'RecruitMount/RecruitMount5.jpg')]),
    inScenery('', [
      turningLight('x_light', CENTRE.x, CENTRE.y, 560),
      stand(360, 640, 380),
      box('x_mountBox', mounts, { x: 0, y: 0, w: 720, h: 760 }),
      box('x_artBox', arts, { x: CENTRE.x - 140, y: CENTRE.y - 130, w: 280, h: 290 }),
      ...numbered('x_qiu', 4, orb),
      image('x_baoImg0', 'RecruitMount/RecruitFaBao6.png', { x: 480, y: 290, rotation: 12, hidden: true }),
      box('x_effectBox', [], { ...CENTRE, ...POINT }),
    ]),
    altarTitle(),
    pointsEntry('RecruitMount/RecruitMount7.png'),
    cornerButton('x_ruleBtn', '概率', 'scroll-unfurled:paper', { right: 24, top: 176 }),
    cornerButton('x_prizesBtn', '奖池', 'present:red', { right: 24, top: 176, hidden: true }),
    cornerButton('x_recordBtn', '记录', 'tied-scroll:paper', { right: 24, top: 268, hidden: true }),
    cornerButton('x_limitStore', '限时商店', 'two-coins:gold', { x: 28, top: 176, hidden: true }),
    footGround(394),
    tipLine('x_tips', '消耗1000积分，必得珍稀坐骑', 398),
    counts,
    luck,
    label('x_applianceLab', '今日元宝研究次数剩余 50/50', { bold: true, align: 'center', bottom: 570, hidden: true }),
    ...altarButtons({ words: ['召唤一次', '召唤十次'], guides: ['', 'guide054'], bottom: 268 }),
    list('x_panel', { cell: 'RecruitMount/RecruitMountList', rows: 1, gap: 2, x: 104, bottom: 98, w: 610, h: 126 }),
  ],
  { ground: 'scenery' },
);
