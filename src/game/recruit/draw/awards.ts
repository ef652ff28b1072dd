import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { Prize } from '../../common/prize.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The result of a draw that was repeated from the result screen, which shows it if it is still open. */
    RECRUIT_OK: { type: number; award: string; extra?: string; prize: Prize };
  }
}

/** Takes a draw's cost and adds its award. The result screen only shows it, so closing that loses nothing. */
export function settleDraw(cost: string | undefined, award: string | undefined): void {
  MaterilDataManager.sub(cost, USEIngotMsg.RECRUIT_SUB);
  MaterilDataManager.add(award, USEIngotMsg.RECRUIT_ADD, SILENT);
  for (const heroId of heroIdsIn(award ?? '')) getInstance('PublicGame2Fun').refreshHeroWG(heroId);
}

/** A new hero, or one whom the player has already and who comes as shards. */
export const isDrawnHero = (item: PropParsingTools): boolean => item.type === itemType.hero || item.isWholeHero;

export function heroIdsIn(award: string): number[] {
  return PropParsingTools.PropParsingNotGroup(award)
    .filter(isDrawnHero)
    .map(({ id }) => id);
}

/** Shows the heroes of an award one after the other, over the pop-up that shows the whole award. */
export function presentHeroes(award: string): void {
  const heroIds = heroIdsIn(award);
  if (heroIds.length) getInstance('ViewControl').addSmallPanel(makeView('RecruitGetHeroUI', heroIds));
}
