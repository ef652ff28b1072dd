import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { timer } from '../../../engine/timer.ts';
import type { TeamArenaMemberInfo } from '../../../schema/types.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { FightService } from '../../battle/FightService.ts';
import type { FightMark } from '../../common/FightSeries.ts';
import { powerWords } from '../../common/powerWords.ts';

const SHOWS_FOR = 2500;
const SEALS: Record<FightMark, string> = {
  pending: 'WangZuoWar/wz_22.png',
  won: 'WangZuoWar/wz_1.png',
  lost: 'WangZuoWar/wz_2.png',
};

const match = () => getInstance('TeamArenaService').match;

/** Shows the two players of a fight. The battle waits until the pop-up has closed, by itself or by a tap. */
export class TeamArenaFighting extends smallPanel('TeamArena/TeamArenaFighting')<FightService | undefined> {
  override initData(): void {
    const [own, enemy] = match().fighters;
    if (own) this.#show(1, own);
    if (enemy) this.#show(2, enemy);
    for (const [i, seal] of family(this, 'x_mark').entries()) seal.skin = SEALS[match().series.marks[i] ?? 'pending'];
    timer.once(SHOWS_FOR, this, () => this.cost());
  }
  #show(side: 1 | 2, { name, fightNum, fashion, sex, frameId }: TeamArenaMemberInfo): void {
    this[`x_head${side}`].initHead(getInstance('LeadActorService').getHeadImage(fashion, sex), frameId);
    this[`x_name${side}`].text = name;
    this[`x_power${side}`].text = powerWords(fightNum);
  }
  override removeViewHandler(): void {
    timer.clearAll(this);
    const battle = this.data;
    // Does nothing if the player has left the battle meanwhile: that would call him back.
    if (!battle?.isFighting || battle.isQieChu) return;
    battle.startAni();
    battle.testUpDate();
  }
}
registerView('TeamArenaFighting', TeamArenaFighting);

/** Shows the players before a fight, as `afterEntrance` of its fight type. */
export function introduce(battle: FightService): void {
  getInstance('ViewControl').addSmallPanel(makeView('TeamArenaFighting', battle), -1, false, true);
}
