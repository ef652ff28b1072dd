import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { GuildBattleChangeListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ArenaHeroItem } from '../../arena/rival/cells.ts';
import { featsFor, RUIN } from './feats.ts';
import { type GuildBattleEnemyInfo, type GuildBattleHeroInfo, getHeroList } from './sides.ts';

/** A city with the team that defends it. */
export interface HeldCity {
  model: GuildBattleEnemyInfo;
  emenyInfo: GuildBattleHeroInfo;
}

const battle = () => getInstance('GuildBattleService');
/** The strength at which ruins are attacked, the least of three. */
const LEAST = 1;
/** The height of the pop-up's part with the feats and the button. It is cut out for a city of the player's guild. */
const ATTACK_HEIGHT = 130;

function showTeam(view: GuildBattleFightPanel1 | GuildBattleFightPanel2, { model, emenyInfo }: HeldCity): void {
  const { fashion, sexId, rank, fightNum } = model;
  view.x_head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId));
  view.x_name.text = model.getName();
  view.x_cityLab.text = fillIn(T.GUILDBATTLE_CITY, [rank]);
  view.x_fntRunTime.rushFntHBox(view.x_powerBox, digitalConversion(fightNum, true), FntCMD.POWER);
  EuiUtil.setListData(view.x_heroList, ArenaHeroItem, getHeroList(emenyInfo));
}

/** One of three strengths at which a city can be attacked; open if it takes more stars than the city has lost. */
class Strength extends GuildBattleChangeListBaseItem<{ id: number; model: GuildBattleEnemyInfo }> {
  override dataChange({ id: star, model: city }: { id: number; model: GuildBattleEnemyInfo }): void {
    const lost = battle().getCityStarNum(city.rank, city.isEnemy);
    const isOpen = star > lost || lost >= RUIN;
    this.x_name.text = `${numberSetting(`faction_feats${star}`)}%`;
    this.x_feats.text = `+${featsFor(star, city.fightNum)}`;
    this.x_bg.skin = `GuildBattle/img_battle_starBg${star}_${isOpen ? 1 : 0}.png`;
    this.x_btn.visible = isOpen;
    onTap(this.x_btn, () => getInstance('GuildBattleAttacks').planAttack(city, star));
  }
}

/** A city of the enemy. */
export class GuildBattleFightPanel1 extends smallPanel('GuildBattle/GuildBattleFightPanel1')<HeldCity> {
  override initData(city: HeldCity): void {
    showTeam(this, city);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_BATTLE_FIGHT);
  }
  /** Another member may take stars of the city meanwhile. */
  override recvMsg(): void {
    this.x_fightList.setData(
      [1, 2, 3].map((id) => ({ id, model: this.data.model })),
      Strength,
    );
  }
}
registerView('GuildBattleFightPanel1', GuildBattleFightPanel1);

/** A ruin of the enemy, or a city of the player's own guild. */
export class GuildBattleFightPanel2 extends smallPanel('GuildBattle/GuildBattleFightPanel2')<HeldCity> {
  override initData(city: HeldCity): void {
    const { isEnemy, fightNum } = city.model;
    showTeam(this, city);
    this.x_title.text = isEnemy ? T.GUILDBATTLE_RUIN : T.GUILDBATTLE_OWN_CITY;
    this.recvMsg();
    this.x_feats.text = `+${featsFor(LEAST, fightNum)}`;
    this.x_featsBox.visible = this.x_btn.visible = isEnemy;
    if (!isEnemy) cutOut(this, this.x_featsBox.y, ATTACK_HEIGHT);
    onTap(this.x_btn, () => getInstance('GuildBattleAttacks').planAttack(city.model, LEAST));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_BATTLE_FIGHT);
  }
  /** While the pop-up is open, the enemy may take stars of a city of the player's guild. */
  override recvMsg(): void {
    const { isEnemy, rank } = this.data.model;
    this.x_note.text = isEnemy
      ? T.GUILDBATTLE_RUIN_NOTE
      : fillIn(T.GUILDBATTLE_OWN_NOTE, [battle().getCityStarNum(rank, isEnemy)]);
  }
}
registerView('GuildBattleFightPanel2', GuildBattleFightPanel2);
