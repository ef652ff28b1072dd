/** The talisman skills of the player's line-ups, and what his levels bring. */
import { POSITIONS, readSet } from '../../../src/game/lead/actor/talismanSet.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import {
  answer,
  book,
  grant,
  held,
  inLogin,
  itemType,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowsOf,
} from '../../area.ts';
import { tabPictures } from '../common/contestRows.ts';
import { lineups, noLineup } from '../lineup/lineups.ts';
import { onLevelUp, role } from '../player/role.ts';

const SAVE_MAIN = 30208;
const SAVE_ATTACK = 30606;
/** The player's levels that open the slots for talismans. */
const UNLOCKS = [1, 36, 45];

export const rows: Rows = {
  gameConfig: POSITIONS.map((it) => ({ name: `talisman_place_open_${it}`, value: String(UNLOCKS[it - 1]) })),
};

const tabs = [
  ['主角', 'crown:gold'],
  ['心法', 'meditation:gold'],
  ['时装', 'kimono:pink'],
  ['称号', 'vertical-banner:red'],
  ['悟道', 'yin-yang:steel'],
] as const;
export const pictures: Pictures = tabPictures('Lead/lead_tab', tabs);

export const mainTalismans = part('mainTalismans', (player) => ({ set: player.isVeteran ? '1:1:90011' : '' }));

/** Refuses a set that the player cannot wear. */
export function checkedSet(player: Player, set: string): string {
  const worn = [...readSet(set).values()];
  if (worn.some(({ pos }) => role(player).userLv < (UNLOCKS[pos - 1] ?? Infinity))) refuse('法宝位尚未开启');
  if (worn.some(({ talisId }) => !held(player, talisId, itemType.talisman))) refuse('没有这件法宝');
  if (new Set(worn.map(({ talisId }) => talisId)).size < worn.length) refuse('法宝不能重复佩戴');
  return set;
}

/** Saves the talismans of the line-up with this key, for any mode's request. Returns the reply. */
export function saveTalismans(player: Player, key: number, set: string): { deployModel: DeployInfo } {
  const deployModel = { ...(lineups(player)[key] ?? noLineup()), saveTalisman: checkedSet(player, set) };
  lineups(player)[key] = deployModel;
  return { deployModel };
}

inLogin((player) => ({ userModel: { dressTalisman: mainTalismans(player).set } }));

answer(SAVE_MAIN, ({ saveTalisman }, player) => {
  mainTalismans(player).set = checkedSet(player, saveTalisman);
  return { dressTalisman: saveTalisman };
});
answer(SAVE_ATTACK, ({ saveTalisman, type }, player) => saveTalismans(player, type, saveTalisman));

// The awards for levels. No reply tells them, because the client adds them by itself.
onLevelUp((player, level) => grant(player, rowsOf('expConfig').find(({ lv }) => lv === level)?.award ?? ''));

book('mainTalismans', (player) => mainTalismans(player).set);
