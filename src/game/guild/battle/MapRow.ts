/*
 * Draws one row of the battle map from the slots that GuildBattleFight passes in. It reads each
 * city's stars from GuildBattleService at that moment, so a new star appears once the list is
 * filled again.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { RUIN } from './feats.ts';
import type { Slot } from './sides.ts';

const STAR = { none: 'PublicImage/img_big_star_0.png', taken: 'PublicImage/img_big_star_1.png' } as const;

/** A stretch of the map with up to two cities. */
export class MapRow extends sceneItem('GuildBattle/GuildBattleFightList')<{ slots: Slot[]; isEnemy: boolean }> {
  override dataChange({ slots, isEnemy }: { slots: Slot[]; isEnemy: boolean }): void {
    this.x_ground.skin = `GuildBattle/warRoad${isEnemy ? 2 : 1}.jpg`;
    this.#show(1, slots[0]);
    this.#show(2, slots[1]);
  }
  #show(number: 1 | 2, city: Slot): void {
    const { name, power, number: place } = this[`slot${number}`];
    this[`x_slot${number}`].visible = city !== undefined;
    // An empty slot is hidden above, so its old texts and pictures can stay as they are.
    if (!city) return;
    const battle = getInstance('GuildBattleService');
    const stars = battle.getCityStarNum(city.rank, city.isEnemy);
    const picture = this[`x_city${number}`];
    // A city that has lost at least RUIN stars is drawn as a ruin.
    picture.skin = `GuildBattle/${stars >= RUIN ? 'ruin' : 'city'}${city.isEnemy ? 1 : 2}.png`;
    onTap(picture, () => getInstance('GuildBattleAttacks').getTeamMsg(city));
    // The index starts at 0: with two stars, pictures 0 and 1 are taken and the next one is empty.
    for (const [i, star] of family(this, `x_cityStar${number}_`).entries()) {
      star.skin = i < stars ? STAR.taken : STAR.none;
    }
    place.text = city.rank;
    name.text = city.getName();
    power.text = T.ZHANLIMAOHAO + city.getPower();
  }
}
