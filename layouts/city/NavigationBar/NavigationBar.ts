/*
 * Lays out the frame that stays around the pages: the player's bar on top, the column of
 * activities, round buttons and chat in the middle, and the main buttons at the bottom. Tables are
 * mapped to parts, and the `as` names in them are the handles by which code finds, fills and shows
 * these parts. Much starts hidden, and `sample` values only serve pictures of the scene. Upper
 * parts are fixed to the top edge and lower ones to the bottom, so that tall screens only widen
 * the space between them.
 */
import {
  box,
  darkPlate,
  digits,
  dot,
  group,
  hbox,
  headIcon,
  iconButton,
  image,
  label,
  list,
  on,
  type Part,
  picture,
  roundButtons,
  text,
  times,
  view,
} from '../../kit/index.ts';

/**
 * The bars are 1440 wide and start at -360, so they reach 360 beyond a phone's 720 on either side.
 */
const WIDE = 'wide windows show more of it';

/** Code moves the currencies and their labels when the realm button is hidden. */
const currencies = [
  { icon: 'x_icon1', plate: 'x_addIngot', plus: 'x_addIngotImg', path: 'image/smallIcon/smallIcon1_1.png' },
  { icon: 'x_icon2', plate: 'x_addGold', plus: 'x_addGoldImg', path: 'image/smallIcon/smallIcon1_2.png' },
  { icon: 'x_icon3', plate: 'x_addDjq', plus: 'x_addDjqImg', path: 'image/smallIcon/smallIcon1_3.png' },
].map(({ icon, plate, plus, path }, i) =>
  group(
    [
      darkPlate({ as: plate, x: 10, y: 3, w: 136, h: 32, touch: true }),
      image(icon, path, { x: 0, y: 0, w: 36 }),
      image(plus, 'PublicImage/img_addMoney.png', { kind: 'plusSign', x: 116, y: 5, touch: true }),
    ],
    { x: 156 * i, y: 0 },
  ),
);

/**
 * One place for both bars, so that they cover each other exactly, 4 in from the left and right
 * ends of `expBg`. The white one lies behind and shows only where it is longer: in the samples 360
 * against 348, so by 12.
 */
const experience = { x: 108, y: 82, w: 512, h: 7 } as const;

/**
 * The amounts are siblings of `x_propBox`, not its children, so moving the box alone would leave
 * them behind. Their places follow from its x of 219 and the step of 156: the second plate spans
 * 385 to 521, and `x_copper` is centred in it at 399 to 501 with room for the plus sign's
 * neighbour. They come after the box in the list so that the plates don't cover them.
 */
const top = box(
  'x_top',
  [
    image('x_topBg', 'NavigationBar/NavTopbarImg.png', { x: -360, y: 0, w: 1440, h: 104, touch: true, outside: WIDE }),
    headIcon('x_head', { x: 6, y: 3, w: 86, touch: true }),
    dot('x_headRed', { x: 72, y: 2 }),
    darkPlate({ x: 17, y: 72, w: 64, h: 25 }),
    label('lvLabel', '168级', { size: 18, bold: true, tone: 'title', align: 'center', x: 17, y: 76, w: 64 }),
    label('nameLabel', '云中君', { size: 22, bold: true, x: 108, y: 50, maxWidth: 140 }),
    image('expBg', 'NavigationBar/expBg.png', { kind: 'barGround', x: 104, y: 79, w: 520, h: 14 }),
    image('expImgEffect', 'NavigationBar/expEffect.png', { kind: 'whiteBar', ...experience, sample: { width: 360 } }),
    image('expImg', 'NavigationBar/exp.png', { kind: 'blueBar', ...experience, sample: { width: 348 } }),
    image('vipBg', 'NavigationBar/vip.png', { kind: 'goldTag', x: 252, y: 48, w: 82, h: 28, touch: true }),
    text('VIP', { size: 18, bold: true, color: '#7e4819', x: 264, y: 53 }),
    digits('x_vipBox', 'x_fntRunTime1', '6', { font: 'VIP1', x: 299, y: 52 }),
    dot('x_vipRed', { x: 318, y: 40 }),
    text('战力', { size: 18, bold: true, tone: 'title', x: 352, y: 53 }),
    digits('x_power', 'x_fntRunTime', '1286.5w', { font: 'POWER', size: 30, x: 394, y: 47 }),
    iconButton('x_realmBrn', 'PublicImage/btn_public_green.png', { x: 108, y: 4, w: 100, h: 40, name: 'guide020' }),
    label('x_realmLabel', '境 界', {
      bold: true,
      stroke: 3,
      strokeColor: '#1c5c4c',
      align: 'center',
      x: 108,
      y: 12,
      w: 100,
    }),
    dot('x_realmRed', { x: 190, y: 0 }),
    box('x_propBox', currencies, { x: 219, y: 5 }),
    label('x_ingot', '12580', { bold: true, align: 'center', x: 238, y: 14, w: 112 }),
    label('x_copper', '3865万', { bold: true, align: 'center', x: 399, y: 14, w: 102 }),
    label('x_djqNumLab', '240', { bold: true, align: 'center', x: 550, y: 14, w: 112 }),
    dot('x_addGoldRed', { x: 508, y: 0 }),
  ],
  { x: 0, top: 0, w: 720, h: 104, ground: 'azure' },
);

/** Icons for pictures of the scene, as the column of activities adds them: "sign|words". */
const activityIcons = (entries: readonly string[], at: (index: number) => { x: number; y: number }): Part[] =>
  entries.map((entry, i) => {
    // "locked-chest|福利" gives the sign `locked-chest` and the words 福利. Gold is added below, so an
    // entry must not bring a colour of its own.
    const [sign, words = ''] = entry.split('|');
    // Icons are 86 wide and both callers step by 88, which leaves a gap of 2. The first row runs
    // leftwards from x 532; the second set runs down at x 620 and ends at 474, still on the plate,
    // which ends at 486.
    return iconButton('', `image/activity/activity_${sign}.png`, { ...at(i), w: 86, sign: `${sign}:gold`, words });
  });

/** The column of activities. Code puts its icons behind these first two parts. */
const activities = box(
  'activitySp',
  [
    darkPlate({ as: 'activityBg', x: 612, y: 114, w: 102, h: 372, alpha: 0.6 }),
    iconButton('x_activityBtn', 'NavigationBar/activityShou.png', { x: 644, y: 56 }),
  ],
  {
    x: 0,
    top: 0,
    w: 720,
    h: 560,
    sample: [
      ...activityIcons(
        ['locked-chest|福利', 'trophy-cup|冲榜', 'medal|战令', 'ticket|礼包', 'hourglass|限时'],
        (i) => ({
          x: 532 - 88 * i,
          y: 124,
        }),
      ),
      ...activityIcons(['present|首充', 'calendar|签到', 'two-coins|基金', 'party-popper|活动'], (i) => ({
        x: 620,
        y: 124 + 88 * i,
      })),
    ],
  },
);

/**
 * The order counts: the index sets both the place of a button and the number in `x_mainLab0` to
 * `x_mainLab6`. Inserting or moving an entry renumbers the captions after it.
 */
const mains = [
  { as: 'mainCityBtn', words: '主城', sign: 'pagoda:red', name: 'cityBtn', red: 'x_cityRed' },
  { as: 'heroBtn', words: '英雄', sign: 'helmet', name: 'guide006', red: 'x_heroRed' },
  { as: 'mainHero', words: '主角', sign: 'crown:gold', name: 'leadBtn', red: 'x_leadRed' },
  { as: 'adventureBtn', words: '冒险', sign: 'crossed-swords:steel', name: 'adventure', red: 'x_maoXianRed' },
  { as: 'x_equipFgBtn', words: '养成', sign: 'lotus:pink', name: 'cultivate', red: 'x_cultivateRed' },
  { as: 'secretBtn', words: '试炼', sign: 'dragon-head:jade', name: 'guide026', red: 'x_trialRed' },
  { as: 'factionBtn', words: '公会', sign: 'flying-flag:blue', name: 'guildBtn', red: 'x_guildRed' },
].map(({ as, words, sign, name, red }, i) => {
  // The picture is named after `as`, so renaming a button also changes the file it asks for.
  const path = `NavigationBar/${as}.png`;
  // A female lead character has another crown.
  const also =
    as === 'mainHero' ? { 'NavigationBar/mainHero0.png': { kind: 'sign', sign: 'tiara:gold' } as const } : {};
  // Shared by both branches below, so that the adventure button's sample has the same size as its
  // neighbours' signs.
  const look = { kind: 'sign', sign, w: 48, also } as const;
  // The adventure button is an empty touchable box, because code puts a moving sign into it. Its
  // sample lands where the other signs are: 30 - 54 is -24, and 34 - 16 is 18. The others are 48
  // wide but answer to touches in an area of 100 by 84.
  const button =
    as === 'adventureBtn'
      ? box(as, [], {
          x: -54,
          y: -16,
          w: 108,
          h: 104,
          touch: true,
          name,
          outside: 'its moving sign rises above the bar',
          sample: picture(path, { ...look, x: 30, y: 34 }),
        })
      : iconButton(as, path, { ...look, x: -24, y: 18, name, area: [100, 84] });
  // Centred on x 0 of its group, like the sign above it.
  const caption = label(`x_mainLab${i}`, words, {
    size: 18,
    bold: true,
    stroke: 4,
    strokeColor: '#17334b',
    align: 'center',
    x: -50,
    y: 63,
    w: 100,
  });
  // Each group's origin is the middle of its button. The first is at 50 and the last at 50 +
  // 619.8, rounded to 670, so seven captions of 100 just fit into 720. The dot comes last to lie
  // on top of the sign.
  return group([button, caption, dot(red, { x: 18, y: 8 })], { x: Math.round(50 + 103.3 * i), y: 0 });
});

/**
 * Ground, niche, then buttons: in another order the niche would cover the sign it marks. Its
 * anchor is the middle of its upper edge, so its x of 50 is the middle of the first button, and
 * the same holds for the others.
 */
const bottom = box(
  'x_bottom',
  [
    image('x_bottomBg', 'NavigationBar/NavBottombarImg.png', {
      kind: 'bottomBar',
      x: -360,
      y: 0,
      w: 1440,
      h: 88,
      touch: true,
      outside: WIDE,
    }),
    image('selectImg', 'NavigationBar/select.png', {
      kind: 'chosenNiche',
      anchor: [0.5, 0],
      x: 50,
      y: 0,
      outside: 'the first button stands at the edge',
    }),
    ...mains,
  ],
  { x: 0, bottom: 0, w: 720, h: 88, ground: 'azure' },
);

/**
 * Binds the picture folder and the width of 62 for the buttons at the edges.
 */
const edgeButton = roundButtons('NavigationBar', { w: 62 });

/**
 * Places are 75 apart: y 10, -65 and -140 on the left, bottom 164, 239 and 314 on the right. The
 * left box is only 88 high, so its upper two buttons lie above it, and this reason allows that.
 */
const STACKED = 'code stacks them upwards';
/** Round buttons at both edges. Code stacks the open ones on the left, from the lowest place upwards. */
const edges = [
  box(
    'x_leftSp',
    [
      edgeButton('x_marriage', '姻缘', 'hearts:red', { x: 6, y: 10, name: 'guide073', dot: 'x_marriageRed' }),
      edgeButton('x_friendBtn', '好友', 'three-friends:gold', { x: 6, y: -65, dot: 'x_friendRed', outside: STACKED }),
      edgeButton('x_favorability', '好感', 'rose:pink', {
        x: 6,
        y: -140,
        name: 'guide078',
        dot: 'x_favorabilityRed',
        outside: STACKED,
      }),
    ],
    { x: 0, bottom: 148, w: 74, h: 88 },
  ),
  edgeButton('x_rank', '排行', 'rank-3:gold', { x: 652, bottom: 164, dot: 'x_rankRed' }),
  edgeButton('x_littleMaid', '助手', 'scroll-unfurled:paper', { x: 652, bottom: 239 }),
  edgeButton('x_retrieveBtn', '找回', 'knapsack:wood', { x: 652, bottom: 314, hidden: true }),
  edgeButton('x_xsgl', '攻略', 'open-book:paper', { x: 582, bottom: 164, hidden: true }),
];

/** The next feature to open. */
const badge = image('x_featureforetellYG', 'NavigationBar/Featureforetell_3.png', {
  kind: 'goldTag',
  x: 10,
  bottom: 384,
  w: 62,
  h: 24,
  hidden: true,
});
/**
 * The copy of `badge` carries its text as a child, so the word hides and moves with the plate.
 * Icon, badge and condition are hidden separately, and code has to show each of them. The badge
 * follows the icon because it overlaps the icon's lower edge.
 */
const preview = [
  iconButton('x_featureforetell', '', {
    x: 6,
    bottom: 390,
    w: 70,
    h: 70,
    hidden: true,
    sample: 'image/SystemOpen/open_4.png',
  }),
  { ...badge, parts: [text('预告', { size: 18, bold: true, color: '#7e4819', centerX: 0, top: 3 })] },
  label('x_featureforetellLab', '通关 3-10 开启', { size: 18, x: 6, bottom: 366, hidden: true }),
];

/** Who leads a ranking race. It moves with the city, where it stands between the curio shop and the merchant. */
const firstPlace = box(
  'x_rankPanel',
  [
    darkPlate({ left: 0, right: -14, top: 0, bottom: 0, outside: 'it goes on beyond the edge of the screen' }),
    iconButton('x_openRank', 'NavigationBar/rankArrow.png', {
      kind: 'arrow',
      x: 10,
      y: 40,
      anchor: 0.5,
      w: 20,
      area: [40, 64],
    }),
    label('x_rankTitle', '战力冲榜', { size: 18, bold: true, tone: 'title', x: 24, y: 4 }),
    headIcon('x_rankHead', { x: 20, y: 48, w: 30 }),
    label('x_firstLab', '第一', { size: 18, bold: true, tone: 'title', stroke: 3, x: 102, y: 4 }),
    label('x_firstName', 'S1.云中君', { size: 18, x: 24, y: 27, maxWidth: 122 }),
    label('x_firstTime', '23小时59分', { size: 18, tone: 'good', x: 54, y: 54 }),
  ],
  { x: 571, centerY: -162, w: 149, h: 82, ground: 'azure', hidden: true },
);

/**
 * From left to right: chat, the two latest lines, mail and pack, ending at 712 of 720. Each line
 * is a row of tag and words, so a longer tag pushes the words along instead of running into them.
 */
const chatRow = [
  iconButton('chatBtn', 'NavigationBar/chat.png', {
    kind: 'sign',
    sign: 'chat-bubble:blue',
    x: 6,
    bottom: 96,
    w: 54,
    dot: 'x_chatRed',
  }),
  group(
    [
      darkPlate(),
      hbox(
        'x_xiTongBox',
        [
          label('x_xiTongTag', '系统', { size: 18, color: '#ffb75a' }),
          label('x_xiTongLab', '青萝在通天塔登上第八十层', { size: 18 }),
        ],
        { x: 14, y: 8, gap: 6 },
      ),
      hbox(
        'x_chatBox',
        [
          label('x_chatTag', '世界', { size: 18, tone: 'good' }),
          label('x_chatLab', '青萝：今晚公会战八点集合', { size: 18 }),
        ],
        { x: 14, y: 32, gap: 6 },
      ),
    ],
    { x: 64, bottom: 94, w: 514, h: 58, ground: 'azure' },
  ),
  iconButton('mailBtn', 'NavigationBar/mail.png', {
    kind: 'sign',
    sign: 'envelope:paper',
    x: 588,
    bottom: 94,
    w: 58,
    dot: 'x_mailRed',
  }),
  box(
    'x_packBox',
    [
      iconButton('x_packBtn', 'NavigationBar/pack.png', {
        kind: 'sign',
        sign: 'knapsack:wood',
        w: 58,
        dot: 'x_packRed',
      }),
    ],
    { x: 654, bottom: 94 },
  ),
];

/** Opens in place of the chat row. */
const cultivation = [
  // A single plate would let the buttons of a window shine through.
  on(
    darkPlate({ as: 'x_cultivateBgImg', x: 8, bottom: 104, w: 704, h: 112, touch: true, hidden: true }),
    times(2, () => darkPlate({ x: 0, y: 0, w: 704, h: 112 })),
  ),
  image('x_cultivateArow', 'NavigationBar/cultivateArrow.png', {
    kind: 'arrow',
    rotation: 90,
    anchor: 0.5,
    x: 463,
    bottom: 90,
    w: 24,
    hidden: true,
  }),
  list('x_cultivateList', {
    cell: 'NavigationBar/CultivateItem',
    rows: 1,
    gap: 2,
    x: 17,
    bottom: 110,
    w: 686,
    h: 100,
    hidden: true,
  }),
];

/**
 * Later parts cover earlier ones, so the cultivation row lies over the chat row, and the bottom
 * bar over both. The top of 560 also places `x_rankPanel`, which counts from the middle of
 * `x_home`: on a screen 1280 high that is 920 - 162 = 758, and on one 1480 high 858. The middle of
 * the screen moves by the same 100, which keeps the panel in step with the centred city.
 */
export default view([
  top,
  activities,
  box('x_home', [...edges, ...preview, firstPlace, ...chatRow], { left: 0, right: 0, top: 560, bottom: 0 }),
  box('x_cultivateSp', cultivation, { left: 0, right: 0, top: 560, bottom: 0 }),
  bottom,
]);
