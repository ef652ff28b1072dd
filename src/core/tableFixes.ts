/*
 * Turns the bare file names in the rows of design tables into paths, changing the rows in place.
 * `fixRows` looks up a table's entry in `fixes`, puts a folder before each filled column listed
 * there, then calls `also` for what a fixed folder can't express. Rows of `skinSkillConfig` also
 * fill the shared `skinInfo`, so that map has nothing to offer until the table has gone through
 * here.
 */
import type { Row, TableName } from '../schema/types.ts';
import { isGiven } from './parse.ts';

/** Where the pictures and skeletons lie whose names the design tables hold. */
export const image = 'image/';
export const HeroHead = 'image/HeroHead/';
export const HeroBigImg = 'image/HeroBigImg/';
export const HeroBigAction = 'image/HeroBigAction/';
export const HeroAction = 'image/HeroAction/';
export const skillIcon = 'image/SkillIcon/';
export const HeroCard = 'image/HeroCard/';
export const HeroSkin = 'image/HeroSkin/';
export const FightBg = 'image/FightBg/';

/** By skin, pairs of skeletons: the hero's own, and the one that the skin puts in its place. */
export const skinInfo = new Map<number, string[][]>();

interface Fix<R> {
  /** What comes before the names in these columns. */
  folders?: { [Column in keyof R]?: R[Column] extends string ? string : never };
  /** Rows that already have a path in this column are left as they are. */
  unlessPath?: keyof R;
  /**
   * Runs after `folders`, so it sees those columns as paths already. Rows that `unlessPath` skips
   * don't get here.
   */
  also?(row: R): void;
}

const skeleton = (name: string): string => `${HeroAction}${name}.sk`;

const SUMMON = 13;
const ILLUSION = 43;
const CAST = 44;

/**
 * With the name "a", type 43 gives image/SkillEffect/a.sk, and "a.png" gives image/FightBg/a.png,
 * since a dot means that the name has its ending. Types 13 and 44 keep the value as it is; the
 * rest get image/HeroAction/a.sk.
 */
function lookOf({ type, changeAction }: Row<'skillBuffConfig'>): string {
  if (!isGiven(changeAction) || type === SUMMON || type === CAST) return changeAction;
  if (type !== ILLUSION) return skeleton(changeAction);
  return changeAction.includes('.') ? `${FightBg}${changeAction}` : `${image}SkillEffect/${changeAction}.sk`;
}

const fixes: { [Name in TableName]?: Fix<Row<Name>> } = {
  leadingActorFashionConfig: {
    unlessPath: 'manCircleIcon',
    folders: {
      manCircleIcon: HeroHead,
      girlCircleIcon: HeroHead,
      manIcon: HeroHead,
      girlIcon: HeroHead,
      manImage: HeroBigImg,
      girlImage: HeroBigImg,
      manImageAction: HeroBigAction,
      girlImageAction: HeroBigAction,
      manAction: HeroAction,
      girlAction: HeroAction,
      manHalfImage: skillIcon,
      girlHalfImage: skillIcon,
      showMan: HeroCard,
      showGirl: HeroCard,
    },
  },
  heroConfig: {
    unlessPath: 'circleIcon',
    folders: {
      circleIcon: HeroHead,
      icon: HeroHead,
      image: HeroBigImg,
      cardIcon: HeroCard,
      action: HeroAction,
      imageAction: HeroBigAction,
      halfImage: skillIcon,
    },
  },
  talismanConfig: {
    unlessPath: 'icon',
    folders: {
      icon: `${image}TalismanIcon/`,
      circleIcon: `${image}TalismanIcon/`,
      image: `${image}TalismanEffect/`,
      cardIcon: `${image}TalismanCard/`,
    },
  },
  skillBuffConfig: {
    also(row) {
      row.changeAction = lookOf(row);
    },
  },
  heroTrialsConfig: {
    folders: { icon: HeroHead },
    also(row) {
      // The ending picks the folder: "a.sk" is a skeleton, "a.png" a picture. An empty name stays
      // empty.
      if (row.image) row.image = `${row.image.endsWith('sk') ? HeroBigAction : HeroBigImg}${row.image}`;
    },
  },
  factionBossConfig: {
    folders: {
      icon: HeroHead,
      circleIcon: HeroHead,
      action: HeroAction,
      imageAction: HeroBigAction,
      imageCard: `${image}GuildDogz/`,
    },
  },
  heroSkinConfig: {
    folders: {
      icon: HeroHead,
      circleIcon: HeroHead,
      image: HeroBigImg,
      action: HeroAction,
      halfImage: skillIcon,
      imageAction: HeroBigAction,
      card: HeroCard,
      skinCard: HeroSkin,
    },
  },
  pastHeroesConfig: {
    unlessPath: 'circleIcon',
    folders: { icon: HeroHead, circleIcon: HeroHead, action: HeroAction, halfImage: skillIcon, cardIcon: HeroCard },
  },
  skinSkillConfig: {
    also(row) {
      const { skinId, changeAction, changeBuffAndSummonAction: pairs } = row;
      if (isGiven(changeAction)) row.changeAction = skeleton(changeAction);
      if (!isGiven(pairs)) return;
      // "a:b#c:d" becomes two pairs, [a, b] and [c, d], each name made into a path by `skeleton`.
      const added = pairs.split('#').map((pair) => pair.split(':').map(skeleton));
      // Several rows may name the same skin, so their pairs are added to the earlier ones.
      skinInfo.set(skinId, [...(skinInfo.get(skinId) ?? []), ...added]);
    },
  },
};

/** Makes the names of files in a table's rows into paths. False for tables that hold none. */
export function fixRows(name: string, rows: readonly object[]): boolean {
  const fix = (fixes as Record<string, Fix<Record<string, string>>>)[name];
  if (!fix) return false;
  const { unlessPath, folders = {}, also } = fix;
  for (const row of rows as Record<string, string>[]) {
    // One column speaks for the whole row. Tables without `unlessPath` must pass only once, or the
    // folder would come before the name twice.
    if (unlessPath && row[unlessPath]?.includes('/')) continue;
    // An empty column stays empty and so never becomes the path of a bare folder.
    for (const [column, folder] of Object.entries(folders)) if (row[column]) row[column] = `${folder}${row[column]}`;
    also?.(row);
  }
  return true;
}
