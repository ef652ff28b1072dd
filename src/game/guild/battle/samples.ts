/*
 * Builds one sample city for each of two fight panels, the first held by the enemy's guild, the
 * second not, both with an empty team.
 */
import type { Samples } from '../../../ui/views/samples.ts';
import type { HeldCity } from './cityPanels.ts';
import { GuildBattleEnemyInfo } from './sides.ts';

const city = (isEnemy: boolean): HeldCity => ({
  model: new GuildBattleEnemyInfo(['3', '7', '青萝', '120000', '1', '1', '0'], isEnemy),
  emenyInfo: { hero: [], equip: [], heroAtt: [] },
});

export const samples: Samples = {
  GuildBattleFightPanel1: () => city(true),
  GuildBattleFightPanel2: () => city(false),
};
