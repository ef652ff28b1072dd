/** What a player can show to the others, and how they look at it. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { PropsModule } from '../../player/PropsModule.ts';
import { type ShareInfo, type Spoken, shareOf } from './lines.ts';
import { shareKind } from './shareCards.ts';

/**
 * `shareText` sends only the four fields of `ShareInfo`. What is added here stays with the sharer;
 * readers work out the quality again from `propStr`.
 */
export interface Shareable extends ShareInfo {
  icon: string;
  quality: number;
  /** Picture of a hero's class or a piece's suit. */
  mark?: string;
  level?: number;
}

/**
 * Strongest first. `shuXing` gets whole numbers in the order that `ShareInfo` names, so a power of
 * 1200.7 is sent as 1200.
 */
function heroes(): Shareable[] {
  getInstance('HeroService').initHeroPower();
  return getInstance('HeroService')
    .getAllHeroData()
    .toSorted((a, b) => b.getPower() - a.getPower())
    .map((hero) => ({
      indexName: T.SHARE_HERO,
      propName: hero.getName(),
      propStr: `${hero.heroId}:${itemType.hero}:1`,
      shuXing: [hero.hp, hero.atk, hero.def, hero.sp, hero.power].map(Math.floor).join(':'),
      icon: hero.getIcon(false),
      quality: hero.getQuality(),
      level: hero.getLv(),
      mark: Contents.getHeroClasses(hero.getClasses()),
    }));
}

const props = (): Shareable[] =>
  getInstance('PackService')
    .getPropShow()
    .map((it) => {
      // Both kinds end in 1 because these things have no id of their own to fetch: `lookAtShare`
      // opens them from id and type alone.
      const propStr = it instanceof PropsModule ? `${it.prop_id}:${itemType.prop}:1` : `${it.id}:${it.type}:1`;
      const { name, icon, quality } = new PropParsingTools(propStr);
      return { indexName: T.SHARE_PROP, propName: name, propStr, shuXing: '', icon, quality };
    });

/**
 * Best quality first, and the higher level among equals: quality 5 at level 3 stands before
 * quality 4 at level 90. `toSorted` works on a copy, so the service's own list keeps its order.
 */
const pieces = (): Shareable[] =>
  getInstance('EquipService')
    .equipArr.toSorted((a, b) => b.quality - a.quality || b.lv - a.lv)
    .map((it) => ({
      indexName: T.SHARE_EQUIP,
      propName: `${it.name}+${it.lv}`,
      shuXing: '',
      propStr: `${it.equipId}:${itemType.equip}:${it.id}`,
      icon: it.icon,
      quality: it.quality,
      mark: it.getAttImg(),
    }));

/**
 * The last part of `propStr` is the relic's own id, by which `lookAtShare` asks for it. A relic
 * without a config row counts as quality 0.
 */
const relics = (): Shareable[] =>
  getInstance('ArtifactService')
    .getArtifactArr()
    .map((it) => ({
      indexName: T.SHARE_RELIC,
      propName: it.getNameAndLv(),
      shuXing: '',
      propStr: `${it.getConfigId()}:${itemType.relic}:${it.getArtifactId()}`,
      icon: it.getIcon(),
      quality: it.getConfig()?.quality ?? 0,
      level: it.getLv(),
    }));

/** In the order of the picker's tabs. */
export const shareables = [heroes, props, pieces, relics] as const;

/**
 * Puts 1 in the third place, where equipment and relics carry their own id: "12:3:98765" is read
 * as "12:3:1".
 */
function itemOf({ propStr }: ShareInfo): PropParsingTools {
  const [id = 0, type = 0] = ParseData1(propStr, ':');
  return new PropParsingTools(`${id}:${type}:1`);
}
/**
 * Needs only `propStr`, so it works for a share read out of a chat line as well as for one's own
 * things.
 */
export const qualityOfShare = (share: ShareInfo): number => itemOf(share).quality;

/** Heroes, equipment and relics are fetched as their owner has them; other things are the same for everybody. */
export function lookAtShare(line: Spoken): void {
  const share = shareOf(line);
  if (!share) return;
  // A part that is absent from the sender's text becomes 0 for the ids; an absent type matches no
  // kind and ends in the last branch.
  const [id = 0, type, ownId = 0] = ParseData1(share.propStr, ':');
  const fetch = (kind: number, goodsId: number) =>
    getInstance('ChatService').shareMsg(line.userId, kind, goodsId, line.text);
  // A hero is asked for by the first number, since its third is just 1; equipment and relics need
  // the third, which tells one piece from another of the same kind.
  if (type === itemType.hero) fetch(shareKind.hero, id);
  else if (type === itemType.equip) fetch(shareKind.equip, ownId);
  else if (type === itemType.relic) fetch(shareKind.relic, ownId);
  else itemOf(share).addTip();
}
