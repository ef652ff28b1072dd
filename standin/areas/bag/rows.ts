/** Currencies, props, and the places where things come from. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import { leadWay } from '../../../src/game/lead/features.ts';
import type { Pictures, Rows } from '../../area.ts';

/** What is done with a prop; the bag sorts by it. */
const kinds = {
  用品: 1,
  礼包: 2,
  幸运: 3,
  自选: 4,
  隐藏: 6,
  材料: 7,
  上锁: 8,
  藏宝图: 10,
  时装: 11,
  代金券: 12,
  称号: 15,
  合成: 16,
  精选: 20,
  皮肤: 21,
} as const;

/**
 * Things are written as "id:type:count" and joined by "#"; type 5 is a prop and type 1 a currency.
 * So '1:5:10' is ten of prop 1, and '2:1:50000' is 50,000 of currency 2. A lucky box adds a fourth
 * number: '1:1:50:500' gives 50 of currency 1 in 500 of 10,000 draws, or 5%. Using prop 16 takes
 * one key and, since its `cost` doesn't name it, one of itself. Prop 18 names itself with ten, so
 * one use takes exactly ten.
 */
interface More {
  /** What using a prop gives; lucky boxes have the odds behind each thing, in hundredths of a percent. */
  award?: string;
  /**
   * What using a prop takes besides one of itself. If it takes several, they stand here too. For a treasure map: the
   * materials that make one.
   */
  cost?: string;
  /** Rows of `gainWayConfig`. */
  source?: string;
  /** The `skipId` of the place where a prop is used that can't be used in the bag. */
  skip?: number;
  /** What taking a prop apart gives. */
  resolve?: string;
  /** The choice of how many to use starts with one instead of all. */
  one?: boolean;
}
/** `sign` is what its picture shows. */
type Prop = readonly [
  id: number,
  kind: keyof typeof kinds,
  name: string,
  quality: number,
  sign: string,
  intro: string,
  more?: More,
];

/**
 * This and the next two are values for `skip`, used by props 32, 31 and 30 in turn. They aren't
 * prop ids, though they share the number range of one.
 */
const RECRUIT = 1601;
const ORDINARY_RECRUIT = 1603;
const SUMMONS = 1602;
/**
 * A prop id: the key's own row and the costs of props 16, 17 and 20 are built from it, so they
 * stay in step if it changes.
 */
const KEY = 44;
/** The materials of treasure maps lead to the pop-up that makes maps. */
const MAP_PART: More = { source: '4', skip: 4207 };

/**
 * The order counts, because the veteran's amounts are dealt out by position. Ids have to be
 * unique: lookups built by id or picture path keep only the last of two equal ones, while
 * `propsConfig` would get both rows. Several intros state in words what `award` and `cost` hold,
 * so change them together. The odds of props 12 and 13 each add up to 10,000. For the kind 自选, a
 * request picks by place in `award`, counted from one: with prop 15, "2:1" means '3:5:3', three of
 * prop 3. Reordering that string changes what a pick gives.
 */
const props: readonly Prop[] = [
  [1, '用品', '凝气丹', 1, 'pill:leaf', '入门修士常备的丹药，英雄升级时服用。', { source: '1#2#5', skip: TO_HEROES }],
  [
    2,
    '用品',
    '突破石',
    2,
    'rune-stone:blue',
    '石中隐有剑鸣，英雄突破瓶颈时不可或缺。',
    { source: '5#8', skip: TO_HEROES },
  ],
  [
    3,
    '礼包',
    '九转还魂丹',
    4,
    'pill:fire',
    '炼丹炉中九日方成的仙丹，丹气如霞。使用后化作 10 颗凝气丹。',
    { award: '1:5:10', source: '5#8' },
  ],
  [
    4,
    '用品',
    '云雾灵茶',
    3,
    'teapot:jade',
    '山巅老茶树一年只得三两，饮之心如止水，参悟功法事半功倍。',
    { source: '5#31', skip: leadWay.tree },
  ],
  [
    5,
    '礼包',
    '灵兽粮',
    1,
    'wheat:gold',
    '坐骑爱吃的点心，据说连麒麟也会为它排队。使用后可得 5 份仙草料。',
    { award: '2701:5:5', source: '10' },
  ],
  [
    6,
    '礼包',
    '养魂木',
    3,
    'log:wood',
    '生于阴阳交界的老树，能温养受损的战魂。使用后可得 10 份战魂精华。',
    { award: '2603:5:10', source: '7' },
  ],
  [7, '用品', '传音符', 2, 'charm:blue', '捏碎符纸，声音便可传遍九霄。集齐若干，可激活聊天气泡。', { source: '5' }],
  [8, '用品', '改颜露', 4, 'standing-potion:pink', '镜湖之水凝成，滴上一滴，旧貌换新颜。', { source: '5' }],
  [
    9,
    '礼包',
    '新手福袋',
    1,
    'swap-bag:red',
    '初入云阙的见面礼，打开便有惊喜。',
    { award: '1:1:100#2:1:20000#1:5:10', source: '1' },
  ],
  [
    10,
    '礼包',
    '铜币箱',
    2,
    'chest:wood',
    '沉甸甸的一箱铜币，打开可得 10 万铜币。',
    { award: '2:1:100000', source: '7' },
  ],
  [
    11,
    '礼包',
    '元宝匣',
    5,
    'casket:gold',
    '匣盖上刻着“招财”二字，打开可得 100 元宝。',
    { award: '1:1:100', source: '7' },
  ],
  [
    12,
    '幸运',
    '云游宝箱',
    3,
    'chest:jade:gold:t',
    '云游商人留下的箱子，里头装着什么，连他自己也说不准。',
    {
      award: '1:1:50:500#2:1:50000:4500#1:5:20:3000#2:5:10:1500#3:5:1:500',
      source: '8#7',
    },
  ],
  [
    13,
    '幸运',
    '天机匣',
    6,
    'casket:violet',
    '天机阁的传世之作，据说十匣之中，总有一匣藏着绝世珍宝。',
    {
      award: '1:1:500:1000#3:5:5:4000#2:5:50:3000#30:5:1:1500#14:5:1:500',
      source: '7',
    },
  ],
  [
    14,
    '自选',
    '百宝囊',
    5,
    'swap-bag:violet',
    '囊中百宝，任君自取其一。',
    { award: '1:1:200#2:1:500000#1:5:100#2:5:60#3:5:6#4:5:10#6:5:10', source: '5#8' },
  ],
  [
    15,
    '自选',
    '丹药锦盒',
    4,
    'casket:red',
    '盒中整整齐齐码着四味丹药，只能带走一味。',
    { award: '1:5:50#3:5:3#4:5:5#6:5:5', source: '1' },
  ],
  [
    16,
    '上锁',
    '玄铁宝箱',
    4,
    'locked-chest:steel',
    '箱身以玄铁铸成，非玄铁钥匙不能开启。',
    { award: '1:1:80#3:5:2#2:5:30', cost: `${KEY}:5:1`, source: '5' },
  ],
  [
    17,
    '上锁',
    '龙纹秘匣',
    5,
    'casket:jade',
    '匣上盘着一条沉睡的小龙，三把钥匙才能把它唤醒。',
    { award: '1:1:300#14:5:1', cost: `${KEY}:5:3`, source: '5' },
  ],
  [
    18,
    '合成',
    '残破画卷',
    3,
    'scroll-unfurled:paper',
    '画中山水只剩一角。集齐 10 片，可拼出一幅《云阙图》换取重礼。',
    { award: '1:1:120#13:5:1', cost: '18:5:10', source: '5' },
  ],
  [
    19,
    '合成',
    '星辰碎屑',
    6,
    'falling-star:blue',
    '坠落凡间的星光。集齐 30 份，可换取元宝与九转还魂丹。',
    { award: '3:5:10#1:1:300', cost: '19:5:30', source: '5' },
  ],
  [
    20,
    '上锁',
    '万象宝函',
    6,
    'casket:blue',
    '函中一物一乾坤。要集齐 99 把玄铁钥匙，才能一睹真容。',
    {
      award: '303:7:1#106:8:20#1:6:1#1:13:1#1:14:10#1:9:1#1:10:10#1:11:1#1:12:10#1:15:1#1:18:10#1:30:1#1:40:1#1:39:10',
      cost: `${KEY}:5:99`,
      source: '7',
    },
  ],
  [
    28,
    '藏宝图',
    '藏宝图',
    4,
    'treasure-map:paper',
    '泛黄的羊皮纸上标着一处红叉。循图而去，或有所获。',
    { cost: '25:5:2#26:5:1#27:5:5', source: '4207', one: true },
  ],
  [
    30,
    '精选',
    '召唤符',
    5,
    'charm:gold',
    '以朱砂书就的灵符，可召唤坐骑、法宝与圣物前来相助。',
    { source: '5', skip: SUMMONS },
  ],
  [
    31,
    '精选',
    '封将令',
    5,
    'tally:steel',
    '持此令登封将台，可招募一名英雄。',
    { source: '1#5#8', skip: ORDINARY_RECRUIT },
  ],
  [
    32,
    '精选',
    '高级封将令',
    7,
    'tally:gold',
    '金光流转的令牌，封将台见此令，必遣名将相迎。',
    { source: '5#8', skip: RECRUIT },
  ],
  [
    KEY,
    '用品',
    '玄铁钥匙',
    3,
    'key:steel',
    '能打开玄铁宝箱与龙纹秘匣。钥匙柄上磨得发亮，想必换过许多主人。',
    { source: '5#8' },
  ],
  [
    50,
    '时装',
    '云锦华裳',
    5,
    'kimono:pink',
    '瑶池织女以流云为线，织就此裳，行走间霞光满身。',
    { award: '2:11:1', source: '31', skip: leadWay.fashions, resolve: '1:1:200' },
  ],
  [
    51,
    '时装',
    '玄冥战甲',
    6,
    'lamellar:blue',
    '北海玄冰所铸，寒气逼人，穿上它的人却说很暖和。',
    { award: '3:11:1', source: '31', skip: leadWay.fashions, resolve: '1:1:200' },
  ],
  [
    55,
    '称号',
    '云阙散人',
    3,
    'vertical-banner:jade',
    '佩戴后头顶显示称号“云阙散人”，自有一番闲云野鹤的气度。',
    { award: '1:15:1', source: '31', skip: leadWay.titles },
  ],
  [
    56,
    '称号',
    '九天揽月',
    6,
    'moon:gold',
    '可上九天揽月。志在青云之人的称号。',
    { award: '2:15:1', source: '5', skip: leadWay.titles },
  ],
  [60, '精选', '心愿灯', 4, 'asian-lantern:red', '写下心愿，放灯入云，仙君自会听见。', { source: '5#7' }],
  [
    61,
    '礼包',
    '洗髓露',
    4,
    'round-potion:blue',
    '洗去旧日根骨，助英雄打破瓶颈。使用后可得 10 块突破石。',
    { award: '2:5:10', source: '1#7' },
  ],
  [1698, '代金券', '代金券', 6, 'voucher', '抵扣现金的凭证，一张抵一元。', { source: '6' }],
  [
    101,
    '材料',
    '精铁锭',
    1,
    'metal-bar:steel',
    '锻坊最常见的材料，打铁的师傅说：多多益善。',
    { award: '2:1:100', source: '5' },
  ],
  [102, '材料', '寒玉', 2, 'emerald:jade', '触手生凉，嵌入剑格可令剑气更盛。', { award: '2:1:500', source: '5' }],
  [
    103,
    '材料',
    '赤焰晶',
    3,
    'crystal-growth:fire',
    '火山深处采得，夜里能照亮整间锻坊。',
    { award: '2:1:2000', source: '5' },
  ],
  [104, '材料', '天外陨铁', 5, 'ore:dusk', '天降异石，千锤百炼方能化为铁水。', { award: '2:1:10000', source: '5' }],
  [105, '材料', '龙鳞', 6, 'energy-shield:jade', '逆鳞一片，据说主人还在找它。', { award: '2:1:50000', source: '5' }],
  [
    202,
    '礼包',
    '蟠桃',
    5,
    'peach:peach',
    '三千年一开花，三千年一结果。吃了它的英雄都说甜。使用后可得 5 枚万能碎片。',
    { award: '90001:5:5', source: '7' },
  ],
  [
    203,
    '自选',
    '七彩祥云',
    7,
    'fluffy-cloud:pink',
    '踏上去软软的，会带你去想去的地方。任选一只坐骑，随云而来。',
    { award: '1:11:1#2:11:1#3:11:1#4:11:1#5:11:1', source: '5' },
  ],
  [205, '用品', '寻踪香', 3, 'incense:violet', '燃起此香，秘境中的宝物无所遁形。', { source: '5' }],
  [208, '用品', '红豆', 2, 'jelly-beans:red', '愿君多采撷，此物最相思。可在情缘商店换取珍宝。', { source: '1901' }],
  [211, '用品', '换货令', 3, 'token:gold', '持此令，狩猎商店的掌柜会换上一批新货。', { source: '1101' }],
  [90001, '隐藏', '万能碎片', 5, 'jigsaw-piece:gold', '可以代替任意英雄的碎片。', { source: '5' }],
  [25, '材料', '藏宝图残片', 3, 'scroll-unfurled:paper', '撕成几片的旧图，拼在一起才看得出路线。', MAP_PART],
  [26, '材料', '寻宝罗盘', 4, 'compass:gold', '指针从不指北，只指向埋着东西的地方。', MAP_PART],
  [27, '材料', '朱砂', 2, 'powder:red', '在图上标出红叉的颜料，也能辟邪。', MAP_PART],
];

/**
 * Both the `icon` of a row and the key in `pictures` come from here. If the two paths differed,
 * the icon would have no entry that says what it shows.
 */
const propIcon = (id: number): string => `image/PropIcon/prop_${id}.png`;

/**
 * Turns the short tuple into a full row of `propsConfig`. The gap between `quality` and `intro`
 * skips `sign`, which goes into `pictures` instead. The tuple is read by position, so a new
 * element has to go in at the same place in `Prop`, here and in the destructuring for `pictures`.
 */
const propRow = ([id, kind, name, quality, , intro, more = {}]: Prop) => {
  // Each optional field gets a value, so no row has a gap. Prop 7 names only its source and ends
  // up with `award` and `cost` '0', `source` '5' and `skip` 0.
  const { award = '0', cost = '0', source = '0', skip = 0, resolve = '', one = false } = more;
  const icon = propIcon(id);
  // The kind's name becomes the number that `use.ts` chooses the handling by: 礼包 becomes 2 and
  // pays its whole award. Prop 28 is the one with `one` set, so it alone gets `useNum` 1.
  return { id, name, type: kinds[kind], quality, intro, award, cost, icon, source, skip, resolve, useNum: one ? 1 : 0 };
};

/** Things that are only a number: currencies first, then those of other item types. */
type Counted = readonly [
  type: number,
  id: number,
  name: string,
  quality: number,
  sign: string,
  intro: string,
  source?: string,
];
/**
 * Type comes first here and id second, the reverse of the order in award strings: the row `[1, 2,
 * …]` is what '2:1:50000' pays, while `[2, 1, …]` is another thing altogether. An id is unique
 * only within its type, as five rows have id 1. A row without a source gets '0'.
 */
const counted: readonly Counted[] = [
  [1, 1, '元宝', 5, 'ingot', '九霄通行的硬通货，商城、招募与加速都用得上它。', '6'],
  [1, 2, '铜币', 2, 'copper', '积少成多。升级英雄、锻造装备，处处都要花铜币。', '2#5'],
  [1, 3, '灵票', 4, 'ticket:gold', '奇货坊发行的票券，云游商人也认它。', '5'],
  [1, 4, '修为', 3, 'flame:fire', '日夜修行所得，用来修炼心法。', '2'],
  [1, 6, '友情点', 3, 'lotus:pink', '仙友之间的一点心意，积攒起来可以招募英雄。', '1902'],
  [1, 13, '公会战功', 3, 'flying-flag:red', '在公会战中立下的功劳，可在公会商店中使用。', '10'],
  [1, 18, '公会贡献', 3, 'flying-flag:blue', '为公会出过力的证明，可在珍宝阁中使用。', '10'],
  [1, 9, '委派券', 3, 'tied-scroll:paper', '派英雄外出办事时的通行文书，存得太多便会作废。', '2'],
  [1, 10, '异界兽晶', 4, 'crystal-cluster:violet', '异界首领身上剥落的晶石，可在狩猎商店中换取珍宝。', '1101'],
  [1, 11, '星魂', 4, 'falling-star:violet', '种族招募时凝聚的星辉，可在种族商店中换取英雄碎片。', '20'],
  [1, 17, '段位勋章', 4, 'laurels-trophy:gold', '段位赛中赢来的勋章，可在段位商店中使用。', '2401'],
  [1, 7, '竞技徽章', 4, 'medal:gold', '竞技场上赢来的荣誉，可在竞技商店中使用。', '1002'],
  [2, 1, '经验', 2, 'exp', '阅历渐长，等级自升。'],
  [16, 1, '活跃度', 2, 'hourglass:wood', '完成每日任务获得，攒够便可开启活跃宝箱。'],
  [17, 1, '公会事务经验', 3, 'scroll-unfurled:paper', '处理公会事务的心得，用来提升事务等级。', '10'],
  [19, 1, '战令积分', 4, 'token:gold', '积攒积分，解锁战令的层层奖励。', '4101'],
];
/**
 * Currencies are numbered by id alone, other types by type and id: type 1 with id 2 gives
 * `currency2.png`, type 2 with id 1 gives `currency2_1.png`. With the id alone, the five rows with
 * id 1 would share one picture, and the last would overwrite the others in `pictures`.
 */
const coin = (type: number, id: number): string => `image/PropIcon/currency${type === 1 ? id : `${type}_${id}`}.png`;

/** Where things come from. `place` names the file of the place's picture, and `sign` is what that shows. */
type Way = readonly [
  id: number,
  text: string,
  place: string,
  sign: string,
  more?: { skip?: number; feature?: number; recommend?: boolean; activity?: number; award?: string },
];
/**
 * The first number is what `source` refers to: '1#2#5' on prop 1 names the first, second and fifth
 * of these. `place` has to differ from row to row, because it makes the key of the picture.
 */
const ways: readonly Way[] = [
  [1, '登录送好礼', 'gift', 'present:red', { activity: 26, skip: 1502, award: '1:1:200#31:5:2#1:5:20#2:1:50000' }],
  [2, '离线历练', 'road', 'treasure-map:paper', { skip: 1, recommend: true }],
  [3, '通天塔首通奖励', 'tower', 'pagoda:red', { skip: 4, feature: 4 }],
  [4, '秘境探险', 'realm', 'dragon-head:jade', { skip: 5, feature: 6 }],
  [5, '奇货坊', 'shop', 'two-coins:gold', { skip: 3, feature: 25, recommend: true }],
  [6, '元宝商城', 'mall', 'ingot', { skip: 15 }],
  [7, '限时活动', 'event', 'asian-lantern:red', { activity: 9 }],
  [8, '云游商人', 'merchant', 'swap-bag:red', { skip: 205, feature: 3 }],
  [9, '限定皮肤', 'skins', 'cape:pink', { skip: 2101, feature: 251 }],
  [10, '公会', 'guild', 'flying-flag:blue', { skip: 206 }],
  [20, '封将台招募', 'recruit', 'asian-lantern:gold', { skip: 203, recommend: true }],
];
/**
 * Shared by `gainWayConfig` and `pictures`, so that a row's icon and its description meet under
 * one path.
 */
const way = (place: string): string => `image/gainWay/${place}.png`;

/**
 * Keeps the order of `props`, which `holdings.ts` relies on when it deals out amounts as it loads.
 */
export const propIds = props.map(([id]) => id);

/**
 * What a tuple leaves out becomes 0 or '0', and flags become 1 or 0. Way 7 has only an activity,
 * so it gets `activityId` 9, `skipId` and `systemOpenId` 0 and `showAward` '0'. Only currencies,
 * the rows of type 1, get `showMsg` 1.
 */
export const rows: Rows = {
  propsConfig: props.map(propRow),
  currencyConfig: counted.map(([type, currencyId, name, quality, , intro, source = '0']) => ({
    currencyId,
    type,
    name,
    quality,
    intro,
    source,
    icon: coin(type, currencyId),
    showMsg: type === 1 ? 1 : 0,
  })),
  gainWayConfig: ways.map(([id, text, place, , more = {}]) => ({
    id,
    text,
    icon: way(place),
    recommend: more.recommend ? 1 : 0,
    skipId: more.skip ?? 0,
    systemOpenId: more.feature ?? 0,
    activityId: more.activity ?? 0,
    showAward: more.award ?? '0',
  })),
};

/** What the pictures of props, currencies and places show. */
export const pictures: Pictures = Object.fromEntries([
  ...props.map(([id, , , , sign]) => [propIcon(id), { sign }] as const),
  ...counted.map(([type, id, , , sign]) => [coin(type, id), { sign }] as const),
  ...ways.map(([, , place, sign]) => [way(place), { kind: 'sign', sign }] as const),
]);
