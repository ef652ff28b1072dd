/*
 * Previews a hero's next breakthrough from his id and starts it on a tap. The id stays in the
 * view's data, from which the tap handler reads it again. If the player lacks the hero, initData
 * warns and leaves the panel unfilled.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { warnOnce } from '../../../engine/report.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { handleUpCostShow } from '../service/costSlots.ts';

/** What a hero's next breakthrough brings and costs. */
export class HeroBreakUi extends smallPanel('Hero/HeroBreakPanel')<number> {
  override initData(heroId: number): void {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    if (!hero) {
      warnOnce(`Hero ${heroId} can't break through: the player lacks him`);
      return;
    }
    const { now, next, nowAtt, nextAtt } = hero.getBreakLvMax();
    showSkeleton(this.x_heroDb, hero.getAction());
    this.x_oldAtt.text = `${now}\n${nowAtt}`;
    this.x_newAtt.text = `${next}\n${nextAtt}`;
    this.x_red.visible = hero.getRedPoint();
    // A hero without a row for his next breakthrough passes an empty cost.
    handleUpCostShow(this, hero.getBreakLvData()?.cost ?? '');
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_breakBtn) return;
    // Runs before the request, so this.data must still hold the id afterwards.
    this.cost();
    getInstance('HeroService').heroBreakHandle(this.data);
  }
  override removeViewHandler(): void {
    getInstance('HeroService').isBreakSucce = true;
  }
}
registerView('HeroBreakUi', HeroBreakUi);
