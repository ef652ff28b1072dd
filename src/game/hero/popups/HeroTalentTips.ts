import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { getTalentTip, type TalentTip } from '../record/talentTips.ts';

interface Talents {
  heroId: number;
  /** Shows the hero as the design tables have him, not the player's own. */
  isConfig: boolean;
  /** Shows all talents as unlocked. */
  isMax?: boolean;
  /** With `isConfig`: the ids of the unlocked talents, joined by "#". */
  hero_talent?: string;
}

function talentsOf({ heroId, isConfig, isMax, hero_talent }: Talents): TalentTip[] {
  if (isConfig) return getTalentTip(heroId, ParseData1(hero_talent), HeroConfig.getTalentIdArr1(heroId), isMax);
  const hero = getInstance('ChatService').chatHeroInfo ?? getInstance('HeroService').getHeroDataById1(heroId);
  return hero?.getTalentTip(isMax) ?? [];
}

class HeroTalentList extends sceneItem('Hero/HeroTalentList')<TalentTip> {
  override dataChange({ config, color, lvLab }: TalentTip): void {
    this.x_icon.skin = config?.icon ?? '';
    this.x_name.text = `${config?.name ?? ''} ${lvLab}`;
    this.x_intro.text = config?.intro ?? '';
    this.x_name.color = this.x_intro.color = `#${color}`;
  }
}

/** All talents of a hero, with the stars that unlock them. */
export class HeroTalentTips extends smallPanel('Hero/HeroTalentTips')<Talents> {
  override initData(talents: Talents): void {
    EuiUtil.setListData(this.x_list, HeroTalentList, talentsOf(talents));
  }
}
registerView('HeroTalentTips', HeroTalentTips);
