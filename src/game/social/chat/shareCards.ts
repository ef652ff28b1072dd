/** The cards of things that players have shared. */
import { getInstance, makeView } from '../../../core/registry.ts';
import type { Replies } from '../../../schema/types.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

export const shareKind = { hero: 1, equip: 2, relic: 3 } as const;

/** The pop-up that shows a shared thing; undefined if the reply lacks it. */
export function cardOf(reply: Replies[31602], shareType: number, ownerId: number): BaseSmallPanel | undefined {
  const { heroShare, equipShare, artifactShare } = reply;
  if (shareType === shareKind.hero && heroShare) {
    const hero = new HeroInfo({ ...heroShare, userId: ownerId });
    hero.refreshPower();
    // Only the owner's client knows what equipment and the owner's own growth add to the hero.
    const [hp, atk, def, sp, power] = getInstance('ChatService').showShuxing;
    if (hp) Object.assign(hero, { hp, atk, def, sp });
    hero.power = power || getInstance('PowerUtil').getPower(hero);
    return makeView('HeroTips', { heroId: hero.heroId, isConfig: false }, hero);
  }
  if (shareType === shareKind.equip && equipShare) {
    return makeView('PackEquipTipUi', { equip: new EquipInfoModel(equipShare), isEnemy: false });
  }
  const relic = shareType === shareKind.relic && artifactShare && getInstance('ArtifactService').relicOf(artifactShare);
  if (!relic) return undefined;
  const request = { artifactId: relic.getConfigId(), isConfig: false, type: 1, isGet: 0, isS: 0 } as const;
  return makeView('ArtifactTips', request, relic);
}
