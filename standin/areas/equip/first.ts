/** The equipment that players start with. */
import { atFirst, grant, joined, type Player } from '../../area.ts';
import { heroOf } from '../hero/roster.ts';
import { divineId, ordinaryId, prop, props, SLOTS } from './kinds.ts';
import { addPiece } from './pieces.ts';
import { drawingOf, IRON } from './recipes.ts';
import { putOn } from './wearing.ts';

const ofQuality = (quality: number, slots: readonly number[]): number[] =>
  slots.map((slot) => ordinaryId(1, quality, slot));
const EVERY_SLOT = SLOTS.map(({ slot }) => slot);

/** Pieces for the beginner's first hero, so that there is something to wear when equipment opens. */
const BEGINNER_BAG = ofQuality(1, [1, 2, 3, 6]);
/** Enough iron to make ten pieces. */
const BEGINNER_IRON = props(IRON, 30);
const VETERAN_BAG = [
  ...[1, 2, 3, 4].flatMap((quality) => ofQuality(quality, EVERY_SLOT)),
  ...[ordinaryId(2, 4, 2), ordinaryId(3, 5, 3)],
  ...[1, 1, 2].map((slot) => divineId(1, slot)),
];
/** One hero with a whole suit, one with empty slots. */
const VETERAN_WEARS = [
  { heroId: 102, suitId: 1, lv: 2, kinds: [divineId(1, 1), ...ofQuality(5, [2, 3, 5, 6]), divineId(2, 4)] },
  { heroId: 105, suitId: 2, lv: 1, kinds: ofQuality(4, [1, 3, 6]) },
];

function equipVeteran(player: Player): void {
  for (const { heroId, suitId, lv, kinds } of VETERAN_WEARS) {
    for (const equipId of kinds)
      putOn(heroOf(player, heroId), Object.assign(addPiece(player, equipId), { suitId, lv }));
  }
  const stock = [props(prop.levelStone, 2400), props(prop.washWater, 60), props(prop.divineSoul, 260)];
  grant(player, joined([...stock, props(drawingOf(2), 1)]));
}

atFirst((player) => {
  if (player.isVeteran) equipVeteran(player);
  else grant(player, BEGINNER_IRON);
  for (const equipId of player.isVeteran ? VETERAN_BAG : BEGINNER_BAG) addPiece(player, equipId);
});
