/*
 * Shows one city on three tabs and lets the player attack it or move his heroes in or out. Opening
 * the panel fills every tab from what is already known, then addViewHandler asks the server for
 * details, and each answer comes back as a message that redraws the tabs it touches. The city on
 * the screen is shared through the service's cityId, which the panel sets on opening and resets on
 * closing. The view methods read everything anew from the service, so they can be repeated in any
 * order.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { awardGroup } from '../../common/awardGroups.ts';
import { costItems } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { showOdds } from '../../common/odds.ts';
import { showFigure } from '../../common/podium.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { showTabs } from '../../common/tabList.ts';
import { SetMyHeroList } from '../../player/settings/heroCells.ts';
import { defenderKind, kindOf } from './CityAttacks.ts';
import { DefenseDogzItem, DefenseTeamItem } from './cells.ts';
import type { Defender } from './DefenseService.ts';
import { getPosArr, HALF_CITY } from './positions.ts';
import type { CityRow } from './records.ts';
import { ORDER } from './settings.ts';

const tabs = ['city', 'garrison', 'beasts'] as const;
type Tab = (typeof tabs)[number];
const tabWords = { city: T.DEFENSELAB31, garrison: T.DEFENSELAB32, beasts: T.DEFENSELAB33 } as const;

const FULL_BAR = 260;
const war = () => getInstance('DefenseService');

/** How far the map has to be scrolled for a city to stand in the middle. */
export function scrollTo({ sequence, stateBelongs }: CityRow, panelWidth: number): number {
  // The x comes from the layout for the state's level, at the city's place in the sequence. A
  // missing state counts as level 1, and a missing position as x 0, which means no scrolling.
  const [x = 0] = getPosArr(Table.get('stateConfig', stateBelongs)?.lv ?? 1)[sequence] ?? [];
  const left = panelWidth / 2 - HALF_CITY;
  // If left is 250, a city at x 400 gives 150, and one at x 200 gives 0, as the map can't scroll
  // to before its start. A panel width of 0 also gives 0.
  return panelWidth && x > left ? x - left : 0;
}

/** A city: who defends it, the members who guard it, and the guild's beasts. */
export class DefensePanel extends smallPanel('Defense/DefensePanel')<CityRow> {
  #tab: Tab = 'city';

  override initData(city: CityRow): void {
    this.x_cityName.text = spaced(city.name);
    this.x_btn.label = T.JINGGONG;
    this.x_lab1.text = T.TIAOZHANJIANGLI;
    this.x_lab2.text = T.GONGZHANJIANGLI;
    this.x_menpai.text = T.SUOSHUMENPAI;
    this.x_lab5.text = T.DEFENSELAB55;
    this.x_ownLab.text = T.DEFENSELAB42;
    this.x_cityLv.text = T.DEFENSELAB31 + T.DENGJI;
    this.x_cityLvLab.text = city.lv + T.JI;
    this.x_award.show(city.attackAward);
    this.x_awardList.show(city.award);
    this.x_propImg2.skin = costItems(ORDER)[0]?.smallIcon ?? '';
    onTap(this.x_btn, () => {
      if (war().attacks.attack(city, scrollTo(city, war().panelWidth))) this.cost();
    });
    onTap(this.x_btn2, () => war().garrisons.garrsionCity(city.id));
    onTap(this.x_sAward, () => getInstance('ViewControl').addSmallPanel(makeView('DefenseMorePanel', city)));
    this.#showTab('city');
    this.initCityView();
    this.initZhuShouView();
    this.initDogzView();
    // Holdings can change while the panel is open, and the order count has to follow them.
    followHoldings(this, () => this.rushNum());
  }
  override addViewHandler(): void {
    const details = [MsgCMD.DEFENSE_ONECITY_MSG1, MsgCMD.DEFENSE_ONECITY_MSG2, MsgCMD.DEFENSE_ONECITY_MSG3];
    this.addMessage(...details, MsgCMD.DEFENSE_BUY_LING_SUC, MsgCMD.DEFENSE_UPDATA);
    // The id has to be set before asking: CityGarrisons drops a team list for another city than
    // the one on the screen, and asks again for this id after heroes or beasts have moved.
    war().cityId = this.data.id;
    war().askAbout(this.data.id);
  }
  override removeViewHandler(): void {
    // Any id that isn't above 0 means that no city is on the screen, so a later move of heroes or
    // beasts asks for no details.
    war().cityId = -1;
  }
  override recvMsg(...[event]: Received): void {
    // MSG1 redraws the city alone, MSG2 the garrison alone, and MSG3 all three tabs. The other two
    // messages redraw the city and the garrison, but not the beasts.
    if (event !== MsgCMD.DEFENSE_ONECITY_MSG2) this.initCityView();
    if (event !== MsgCMD.DEFENSE_ONECITY_MSG1) this.initZhuShouView();
    if (event === MsgCMD.DEFENSE_ONECITY_MSG3) this.initDogzView();
  }

  #showTab(tab: Tab): void {
    this.#tab = tab;
    // Boxes and tabs are matched by index, so the boxes must stay in the order of the tabs array.
    for (const [i, box] of [this.x_box1, this.x_box2, this.x_box3].entries()) box.visible = tabs[i] === tab;
    showTabs(this.x_btnList, tabs, {
      open: this.#tab,
      words: (it) => tabWords[it],
      onChange: (it) => this.#showTab(it),
    });
  }

  /** Shows the city. Until its details have come, that is only what the map knows. */
  initCityView(): void {
    const { id } = this.data;
    const [held, guards] = [war().getById(id), war().getByIdNpc(id)];
    // The service may still hold the defender of a city that was opened earlier, so its id is
    // compared first.
    const defender = war().garrsionInfo?.cityId === id ? war().garrsionInfo : undefined;
    // Empty means that the details have come and name no player. Before they come, neither the
    // empty sign nor the hero box is shown.
    const isEmpty = defender !== undefined && kindOf(defender) === defenderKind.player && !defender.userId;
    this.x_menPaiName.text = held?.alliance_name ?? T.DEFENSE_FROM_GUARDS;
    this.x_noMan.visible = isEmpty;
    this.x_heroBox.visible = defender !== undefined && !isEmpty;
    if (defender) this.#showDefender(defender);
    const hp = held?.getHp() ?? guards?.getHp() ?? 100;
    this.x_hp.width = (FULL_BAR * hp) / 100;
    this.x_hpNum.text = `${hp}%`;
    const isOwn = war().getCityOccupy(id);
    // An own city can't be attacked, so the button and its cost give way to a label.
    this.x_btn.visible = this.x_costBox.visible = !isOwn;
    this.x_ownLab.visible = isOwn;
    this.x_lab.text = isOwn ? T.DEFENSE_UNGUARDED : T.DEFENSELAB54;
    this.rushNum();
  }
  #showDefender(defender: Defender): void {
    const kind = kindOf(defender);
    if (kind === defenderKind.beast) {
      const beast = Table.get('factionBossConfig', defender.bossId);
      this.x_icon.initHead(beast?.icon ?? '', 0, false, undefined, undefined, '');
      showFigure(this.x_db, { sexId: 0, fashion: 0, action: beast?.action });
      this.x_name.text = `${beast?.name ?? ''} ${defender.bossLv}${T.JI}`;
    } else if (kind === defenderKind.guards) {
      // Of several guards only the first is drawn: "101:102" gives 101.
      const [first = 0] = this.data.npc.split(':').map(Number);
      const guard = Table.get('qunxiongNpcConfig', first);
      const hero = Table.get('heroConfig', guard?.heroId ?? 0);
      this.x_icon.initHead(hero?.circleIcon ?? '');
      showFigure(this.x_db, { sexId: 0, fashion: 0, action: hero?.action });
      this.x_name.text = fillIn(T.DEFENSE_GUARDS, [this.data.name]);
    } else {
      // The figure and the name expect other field names than the defender has, so pet name and
      // mount fields are renamed on the way.
      const { fashion, sexId, frameId, serverId, petName: name, mountId: mount, mountStage: mountHxStage } = defender;
      showFigure(this.x_db, { ...defender, mount, mountHxStage });
      this.x_icon.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
      this.x_name.text = nameWithServer({ serverId, name });
    }
  }
  rushNum(): void {
    // An attack is shown as costing one order: with 3 in hand the label reads "1/3", and with none
    // it is painted as not enough.
    const available = war().orders.getLing();
    this.x_costLab.text = `1/${available}`;
    paintEnough(this.x_costLab, available > 0);
  }

  initZhuShouView(): void {
    const { garrisons } = war();
    const { id } = this.data;
    EuiUtil.setListData(this.x_heroList, SetMyHeroList, getInstance('SetUserService').handleMyTeam());
    // Until the server has answered, this is an empty list and the count below reads 0.
    const teams = garrisons.zhuShouSort(id);
    EuiUtil.setListData(this.x_teamList, DefenseTeamItem, teams);
    this.x_lab3.text = ownTeamWords();
    this.x_lab4.text = fillIn(T.DEFENSELAB15, [teams.length]);
    // The button works in an own city, or where the heroes already stand so that they can be
    // called back. War and the other obstacles are checked in garrsionCity, which answers with a
    // tip.
    const [isThere, isOwn] = [garrisons.isThere(id), war().getCityOccupy(id)];
    this.x_btn2.label = isThere ? T.CHELI : T.ZHUSHOU;
    this.x_btn2.mouseEnabled = isThere || isOwn;
    paintButton(this.x_btn2, isThere || isOwn ? 'blue' : 'grey');
    // The mark shows only if a tap could help: the heroes guard no city, and this one isn't under
    // attack, when garrsionCity would refuse them.
    this.x_cityRed.visible = isOwn && garrisons.myGarrsionCityId === 0 && !war().getById(id)?.isFight;
  }
  initDogzView(): void {
    // The list is filled even before the server tells of the beasts, because dogzArr then builds
    // it from the unlocked beasts and the login's news.
    EuiUtil.setListData(this.x_dogzList, DefenseDogzItem, war().garrisons.dogzSort(this.data.id));
  }
}
registerView('DefensePanel', DefensePanel);

/** "我的阵容（驻守于凤鸣主城）" */
export function ownTeamWords(): string {
  // Without a table row for the player's garrison city, the words stay plain, with no brackets.
  const city = war().garrisons.getNowGarrsion2();
  return city ? `${T.MYTEAM}（${fillIn(T.ZHUSHOUZHONG, [city.name])}）` : T.MYTEAM;
}

/** What the random award of a city may bring. */
export class DefenseMorePanel extends smallPanel('Defense/DefenseMorePanel')<CityRow> {
  override initData({ randomAward }: CityRow): void {
    // The odds come from the city's table row alone, so this panel asks for nothing and listens to
    // no messages.
    showOdds(this.x_list, awardGroup(randomAward));
  }
}
registerView('DefenseMorePanel', DefenseMorePanel);
