import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { List } from '../../engine/List.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { Tools } from '../../ui/Tools.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import type { HeadUi } from '../player/HeadUi.ts';
import type { AwardStrip } from './AwardStrip.ts';
import { powerWords } from './powerWords.ts';

interface PlaceNodes {
  medal: Image;
  place: Label;
}
export interface RankNodes extends PlaceNodes {
  head: HeadUi;
  name: Label;
  detail: Label;
  score: Label;
}

/** Most records of rankings have the first six under these names: `{ ...row, score: row.hurt }`. */
export interface RankEntry {
  /** 0 or less: not ranked. */
  rank: number;
  userId: number;
  name: string;
  fashion: number;
  sexId: number;
  frameId: number;
  /** A number is shortened. */
  score: number | string;
  /** A second line, such as his power or his guild. */
  detail?: string;
}

const MEDALS = 3;

/** A name in a contest between servers. Computer players have none. */
export const nameWithServer = ({ serverId, name }: { serverId: number | string; name: string }): string =>
  Number(serverId) ? `S${serverId}.${name}` : name;

/** The player himself, for the row below a ranking. */
export function ownEntry(rank: number, score: RankEntry['score']): RankEntry {
  const {
    user_id: userId,
    petName: name,
    dressFashion: fashion,
    sexId,
    dressHeadFrame: frameId,
  } = getInstance('UserDataModel');
  return { rank, score, userId, name, fashion, sexId, frameId };
}

/** The player himself, with the name of his server: for rankings between servers. */
export function ownEntryWithServer(rank: number, score: RankEntry['score']): RankEntry {
  const entry = ownEntry(rank, score);
  return { ...entry, name: nameWithServer({ serverId: getInstance('UserDataModel').serverId, name: entry.name }) };
}

/** The player himself, with his server and his combat power: for rankings that show everybody's power. */
export const ownEntryWithPower = (rank: number, score: RankEntry['score']): RankEntry => ({
  ...ownEntryWithServer(rank, score),
  detail: powerWords(getInstance('PowerUtil').getPlayerPower()),
});

/** For rankings where a tap on the player's own head opens nothing. */
export const onlyOthersTappable = <Row extends { userId: number }>(row: Row): Row =>
  row.userId === getInstance('UserDataModel').user_id ? { ...row, userId: 0 } : row;

/** A medal for the first three places, else the number. */
export function showPlace(
  { medal, place }: PlaceNodes,
  rank: number,
  words = rank > 0 ? String(rank) : T.UNRANKED,
): void {
  medal.visible = rank >= 1 && rank <= MEDALS;
  place.visible = !medal.visible;
  if (medal.visible) medal.skin = `PublicImage/img_rank_${rank}.png`;
  else place.text = words;
}

/**
 * Draws a `rankRow`. A tap on a head shows whose it is, also if it is the player's own; with the id 0 it opens nothing.
 *
 *     showRank(this.rank, entry);
 */
export function showRank(nodes: RankNodes, entry: RankEntry): void {
  const { rank, userId, name, fashion, sexId, frameId, score, detail = '' } = entry;
  const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
  showPlace(nodes, rank);
  nodes.head.initHead(head, frameId, userId > 0, nodes, () => getInstance('FriendService').targetUser(userId));
  nodes.name.text = name;
  nodes.detail.text = detail;
  nodes.detail.visible = detail !== '';
  nodes.score.text = typeof score === 'number' ? Tools.digitalConversion(score) : score;
}

export class RankCell extends sceneItem('PublicPanel/RankRow')<RankEntry> {
  override dataChange(entry: RankEntry): void {
    showRank(this.rank, entry);
  }
}

export interface RankBand {
  from: number;
  /** 0 or less: all further places. */
  to: number;
  award: string;
  /** In place of the numbers and the medal, such as "前10%". */
  words?: string;
}

/** The band that a place lies in. */
export const bandOf = <Band extends Pick<RankBand, 'from' | 'to'>>(
  bands: readonly Band[],
  rank: number,
): Band | undefined => bands.find(({ from, to }) => rank >= from && (to <= 0 || rank <= to));

/** Draws a `rankAwardRow`. */
export function showRankAward(nodes: PlaceNodes & { awards: AwardStrip }, { from, to, award, words }: RankBand): void {
  if (from === to && words === undefined) showPlace(nodes, from);
  else showPlace(nodes, 0, words ?? fillIn(to > 0 ? T.RANK_BAND : T.RANK_BAND_OPEN, [from, to]));
  nodes.awards.show(award);
}

class RankAwardCell extends sceneItem('PublicPanel/RankAwardRow')<RankBand> {
  override dataChange(band: RankBand): void {
    showRankAward(this.band, band);
  }
}

/**
 * Fills the list of `rankAwards`.
 *
 *     showRankAwards(this.x_awardList, [{ from, to, award }]);
 */
export const showRankAwards = (list: List, bands: readonly RankBand[]): void =>
  EuiUtil.setListData(list, RankAwardCell, bands);
