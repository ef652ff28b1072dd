/** The other players: the same ones in every ranking, chat and guild, whenever the stand-in is started. */
import { HOUR } from './clock.ts';
import { Random } from './random.ts';

export interface Guild {
  id: number;
  name: string;
}

export interface Other {
  userId: number;
  name: string;
  /** 0 female, 1 male. */
  sexId: number;
  level: number;
  vip: number;
  power: number;
  headFrame: number;
  fashion: number;
  guild: Guild | undefined;
  /** Plays on another server than the player, and is met only in contests between servers. */
  isForeign: boolean;
  /** His server's number minus the player's. */
  serversOn: number;
  /** How long ago he left, in ms; 0: he is online. */
  awayFor: number;
}

export const guilds: readonly Guild[] = ['凌霄阁', '听雪楼', '桃花坞', '问剑山庄', '逍遥谷', '四海同心盟'].map(
  (name, index) => ({ id: index + 1, name }),
);

const NAMES = `
  青萝 墨染 小满 听雨 云鹤 阿九 一剑霜寒十四州 南风知意 白露 醉卧长安 沈星河 桃夭 北冥有鱼 顾长风 半盏流年
  洛书 糖葫芦 叶孤舟 苏幕遮 山有扶苏 惊鸿 陆离 月下独酌 不器 江晚吟 煮雪 楚天阔 鹿鸣 今天也想飞升 谢无忧
  浮生若梦 燕归来 知秋 踏歌行 林深见鹿 拾柒 温如玉 御剑小师妹 长亭 风满楼 莫问 清欢 萧别离 一只小狐仙 扶摇
  夜未央 唐小棠 观澜 烟雨任平生 初七 裴照 青梅煮酒 朝歌 咸鱼道人 宁远 花间辞 子衿 大漠孤烟 阿梨 初来乍到`
  .trim()
  .split(/\s+/);

/** The best of other servers, whom only contests bring together. */
const FARAWAY = `
  剑歌 忘川 折梅 孤山客 归墟 沧海笑 玉生烟 无名氏 千山雪 问道人 临渊 照夜白 九歌 山河远 龙吟 断桥残雪 玄霜 斩风
  摘星楼主 碧海青天 长歌行 听潮 破军 寒江雪 紫霄 天涯客 流火 凤求凰 太白醉酒 苍梧 不夜侯 拂衣去 渡鸦 昆仑雪
  青锋 木兰舟 四海为家 星垂野 卧龙 逐日 雁门 关山月 烟波钓徒 采薇 大风起兮 云中鹤影 乌衣巷 满江红 执棋者 霜降
  洞庭秋 玉门关 百里奚 惊蛰 岁寒 吹角连营 望舒草 尘外客 赤霄 江左故人 沉香 朔风 银鞍白马 沧浪 子夜歌 飞鸿 踏莎行 长亭雪`
  .trim()
  .split(/\s+/);

const FASHIONS = 6;

function other(name: string, index: number, place = index): Other {
  const random = new Random(name);
  const level = 88 - Math.round(place * 1.4);
  const isForeign = place % 6 === 3;
  return {
    userId: 200_001 + index,
    name,
    sexId: random.between(0, 1),
    level,
    vip: random.between(0, Math.floor(level / 8)),
    power: Math.round(2_400_000 * 0.89 ** (place + random.next() / 2)),
    headFrame: random.between(1, Math.ceil(level / 7)),
    // The first of the rankings stand beside each other, so neighbours dress differently.
    fashion: 1 + ((random.between(0, 2) + index) % FASHIONS),
    guild: level >= 15 && place % 7 !== 6 ? random.pick(guilds) : undefined,
    isForeign,
    serversOn: Number(isForeign),
    awayFor: place % 3 === 1 ? 0 : random.between(1, 96) * HOUR,
  };
}

/** The strongest first. */
export const crowd: readonly Other[] = NAMES.map((name, place) => other(name, place));

/** All who enter the contests between servers: 128, the strongest first. Rankings and guilds have only the crowd. */
export const entrants: readonly Other[] = [
  ...crowd,
  ...FARAWAY.map((name, i) => ({
    ...other(name, crowd.length + i, i / 3),
    guild: undefined,
    isForeign: true,
    serversOn: 2 + (i % 7),
  })),
].sort((one, next) => next.power - one.power);

export const otherOf = (userId: number): Other | undefined => entrants.find((one) => one.userId === userId);

/**
 * An area's share of the other players, made when first asked for and the same ever after:
 * `const floorOf = ofCrowd('tower', ({ level }, random) => random.between(1, level))`, and then `floorOf(crowd[0])`.
 */
export function ofCrowd<Share>(name: string, make: (other: Other, random: Random) => Share): (other: Other) => Share {
  const shares = new Map<Other, Share>();
  return (one) => {
    if (!shares.has(one)) shares.set(one, make(one, new Random(`${name} ${one.userId}`)));
    return shares.get(one) as Share;
  };
}
