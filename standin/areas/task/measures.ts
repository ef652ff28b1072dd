/** The states of the player, his heroes and their equipment that tasks ask about. */
import { dayNumber } from '../../../src/core/calendar.ts';
import { idsInSlots } from '../../../src/game/equip/wearing.ts';
import { type Player, rowOf } from '../../area.ts';
import { kindOf, piecesOf } from '../equip/pieces.ts';
import { levelOf } from '../growth/hall.ts';
import { heroesOf, type OwnedHero } from '../hero/roster.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { TaskDataMsg as C, measure } from './deeds.ts';

/**
 * Turns a reading of one hero into a measure that counts the heroes reaching `least`. For a task
 * '30:5', `least` is 30, and the count returned is what gets compared with 5.
 */
const heroesWith = (read: (hero: OwnedHero, player: Player) => number) => (player: Player, least: number) =>
  heroesOf(player).filter((hero) => read(hero, player) >= least).length;
/**
 * A hero without a row in the config has quality 0 and so fails any higher threshold.
 */
const qualityOf = (hero: OwnedHero): number => rowOf('heroConfig', hero.heroId)?.quality ?? 0;

// The measures that take no second argument ignore the task's parameter and give one number for
// the player.
measure(C.USER_LV, (player) => role(player).userLv);
measure(C.CHUANGJUESHIJIAN, (player) => dayNumber(role(player).userAddTime, player.now));
measure(
  C.HERO_LV,
  heroesWith((hero, player) => levelOf(player, hero)),
);
measure(
  C.HERO_STAR,
  heroesWith(({ heroStar }) => heroStar),
);
measure(C.HEROQUALITY_NUM, heroesWith(qualityOf));
// Splitting an empty formation still gives one empty string; the filter drops it, so that an empty
// lineup counts as 0 and not 1.
measure(C.HERO_NUMUP, (player) => mainLineup(player).formationMsg.split('#').filter(Boolean).length);
measure(C.EQUIP_DRESS, (player) => heroesOf(player).flatMap(idsInSlots).filter(Boolean).length);
// Here the parameter is the lowest quality that counts, so better pieces count too.
measure(C.SHENBING_NUM, (player, least) => piecesOf(player).filter((piece) => kindOf(piece).quality >= least).length);
