/*
 * The dialogs of the city war draw everything from the state that DefenseService keeps, and hold
 * little of their own. Each subscribes to its messages in `addViewHandler`, and those that need
 * news from the server ask for it right after, so that the answer finds them listening. `recvMsg`
 * then redraws from the service, because the messages only say that something has changed. The
 * open tab of the awards and of the reports is stored in the service as well, while the fight
 * panel begins with the cities each time it is filled.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import type { AttackCityRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showHeld } from '../../common/buyDialogs.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import type { Claim } from '../../common/claimRow.ts';
import { checkCost, showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { RankPages } from '../../common/RankPages.ts';
import { nameWithServer, ownEntryWithPower, type RankEntry } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import { showTabs } from '../../common/tabList.ts';
import { SetMyHeroList } from '../../player/settings/heroCells.ts';
import { inPostOrder } from './CityGarrisons.ts';
import { DefenseCityInfoList, DefenseOccupyAwardItem, DefenseReportItem, DefenseTeamItem } from './cells.ts';
import { ownTeamWords } from './DefensePanel.ts';
import { showWarRules } from './MapFrame.ts';
import { isOpenState } from './reach.ts';
import { fullName } from './records.ts';
import { longestIncome, ORDER } from './settings.ts';
import { fightList } from './WarNews.ts';

/**
 * Looked up at each use, so that loading this module doesn't need the service to exist yet.
 */
const war = () => getInstance('DefenseService');

/**
 * `id` is the value that `awards.tab` stores. The red marks are functions, so that each redraw
 * asks for them anew.
 */
const awardTabs = [
  { id: 1, words: T.DEFENSAE_YEQIAN1, isRed: () => war().awards.awardRed() },
  { id: 2, words: T.DEFENSAE_YEQIAN2, isRed: () => war().awards.cityAwardRed() },
] as const;

/** Awards for feats, and for cities that the player has helped to take. */
export class DefenseAwardPanel extends smallPanel('Defense/DefenseAwardPanel') {
  override initData(): void {
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_AWARD);
  }
  override recvMsg(): void {
    this.#show();
  }
  /**
   * Redraws the tabs together with the list, since a claim can change the red marks too.
   */
  #show(): void {
    // A stored tab that matches no entry falls back to the first.
    const open = awardTabs.find(({ id }) => id === war().awards.tab) ?? awardTabs[0];
    this.x_title.text = spaced(open.words);
    showTabs(this.x_btnList, awardTabs, {
      open,
      words: ({ words }) => words,
      isRed: ({ isRed }) => isRed(),
      onChange: ({ id }) => {
        // The tab must be stored before the redraw, which reads it back from the service.
        war().awards.tab = id;
        this.#show();
      },
    });
    // Goes by the tab found above and not by the stored id, so that title and list agree even
    // after the fallback.
    EuiUtil.setListData(this.x_list, DefenseOccupyAwardItem, open.id === 1 ? featsClaims() : cityClaims());
  }
}
registerView('DefenseAwardPanel', DefenseAwardPanel);

/**
 * The rows are snapshots of the present feats and states. Claiming changes nothing here by itself:
 * the panel builds new rows when DEFENSE_AWARD arrives.
 */
function featsClaims(): Claim[] {
  const { awards } = war();
  return awards.getTotalSort().map((row) => ({
    title: fillIn(T.DEFENSE_FEATS_AWARD, [row.num]),
    award: row.award,
    progress: [awards.featsNum, row.num],
    state: awards.stateOfFeats(row),
    claim: () => awards.claimFeats(row),
  }));
}
function cityClaims(): Claim[] {
  const { awards } = war();
  // The id of an award row is that of its city, which is how the title gets its name.
  return awards.getCityAwardSort().map((row) => ({
    title: fillIn(T.DEFENSE_CITY_AWARD, [fullName(row.id)]),
    award: row.award,
    state: awards.stateOfCity(row),
    claim: () => awards.claimCity(row),
  }));
}

const reportTabs = [
  { id: 1, words: T.DEFENSAE_YEQIAN3 },
  { id: 2, words: T.DEFENSAE_YEQIAN4 },
  { id: 3, words: T.DEFENSAE_YEQIAN5 },
] as const;

/** Reports of cities that have changed hands: all of them, those of the guild, or the player's own. */
export class DefenseReportPanel extends smallPanel('Defense/DefenseAwardPanel') {
  /**
   * The view is the same as that of the award panel, so the title has to be set in code.
   */
  override initData(): void {
    this.x_title.text = spaced(T.DEFENSE_REPORTS);
    this.#showTabs();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_REPORT);
    war().news.reportMsg();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, DefenseReportItem, war().news.reportArr);
    // Back to the top, as the rows may now belong to another tab.
    this.x_list.scrollBar.value = 0;
  }
  /**
   * Draws only the tabs. The list keeps its old rows until DEFENSE_REPORT brings those of the
   * chosen tab.
   */
  #showTabs(): void {
    showTabs(this.x_btnList, reportTabs, {
      open: reportTabs.find(({ id }) => id === war().news.tab) ?? reportTabs[0],
      words: ({ words }) => words,
      onChange: ({ id }) => {
        // Stored first, because both the redraw and the request go without an argument that would
        // name the tab.
        war().news.tab = id;
        this.#showTabs();
        war().news.reportMsg();
      },
    });
  }
}
registerView('DefenseReportPanel', DefenseReportPanel);

/**
 * `name` comes after the spread, so that the name with the server replaces the plain one.
 */
const rankEntry = ({ rankData: score, ...row }: AttackCityRankInfo): RankEntry => ({
  ...row,
  name: nameWithServer(row),
  score,
  detail: shownPowerWords(row),
});

/** All players by their feats. */
export class DefenseRankPanel extends smallPanel('Defense/DefenseRankPanel') {
  readonly #board = new RankBoard(this, { loadPage: (page) => war().news.rankMsg(page) });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_RANK);
    war().news.readRanking();
  }
  override recvMsg(): void {
    const { rankArr, myRankMsg } = war().news;
    // All that `rankArr` holds is handed over with each message, so the board is redrawn from the
    // first row on and not merely extended.
    const { rows, next } = new RankPages(...rankArr.values());
    this.#board.show(rows.map(rankEntry), ownEntryWithPower(myRankMsg.userRank, myRankMsg.userNum), next);
  }
}
registerView('DefenseRankPanel', DefenseRankPanel);

/**
 * The tabs are the values of `fightList` themselves, which is why they can be compared with `===`
 * and need no id.
 */
const forces = [fightList.cities, fightList.teams] as const;

/** The guild's cities, and the members' teams. */
export class DefenseFightPanel extends smallPanel('Defense/DefenseFightPanel') {
  override initData(): void {
    this.x_numLab1.text = T.DEFENSE_ALL_CITIES;
    this.x_numLab2.text = T.DEFENSE_OUR_CITIES;
    // Cities of states that aren't open don't count, nor do those whose state has no row.
    const open = Table.getAll('cityConfig').filter((it) => isOpenState(Table.get('stateConfig', it.stateBelongs)));
    this.x_cityNum1.text = open.length;
    this.x_cityNUm2.text = war().cityMap.length;
    this.x_lab3.text = ownTeamWords();
    EuiUtil.setListData(this.x_heroList, SetMyHeroList, getInstance('SetUserService').handleMyTeam());
    // Shows what the service already holds, without waiting for the answer to the request.
    this.recvMsg();
    this.#show(fightList.cities);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_FIGHTINFO1);
    this.addMessage(MsgCMD.DEFENSE_FIGHTINFO2);
    war().news.fightInfoMsg();
  }
  override recvMsg(): void {
    // The numbers cross over: the first array has the teams, which go into the second list, and
    // the second has the cities, which go into the first.
    const { fightInfoArr1: teams, fightInfoArr2: cities } = war().news;
    EuiUtil.setListData(this.x_list1, DefenseCityInfoList, cities);
    EuiUtil.setListData(this.x_list2, DefenseTeamItem, inPostOrder(teams, war().cityId));
    this.x_lab4.text = fillIn(T.DEFENSELAB15, [teams.length]);
  }
  /**
   * Only switches between the two boxes. `recvMsg` fills both lists whichever is visible, so a
   * change of tab needs no request.
   */
  #show(open: (typeof forces)[number]): void {
    this.x_box1.visible = open === fightList.cities;
    this.x_box2.visible = open === fightList.teams;
    showTabs(this.x_btnList, forces, {
      open,
      words: (it) => (it === fightList.cities ? T.DEFENSELAB31 : T.DEFENSELAB32),
      onChange: (it) => this.#show(it),
    });
  }
}
registerView('DefenseFightPanel', DefenseFightPanel);

/** What the guild's best city has brought the player. */
export class DefenseIncomePanel extends smallPanel('Defense/DefenseIncomePanel') {
  override initData(): void {
    const { income } = war();
    onTap(this.x_help, showWarRules);
    const city = income.getShowIncomeCity();
    this.x_cityName.text = city ? fullName(city.id) : T.DEFENSE_NO_CITY;
    // The setting is in seconds and `time` takes milliseconds: 7200 becomes 7,200,000.
    const most = time(longestIncome() * 1000);
    // The countdown gets at least 1 ms, even when `income_time` is 0. The text doesn't depend on
    // that, as `format` reads `income_time` itself.
    countdown(this.x_timeLab, () => Math.max(1, income.income_time * 1000), {
      format: () => fillIn(T.DEFENSE_INCOME_NOTE, [time(income.income_time * 1000), most]),
    });
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_AWARD);
    this.addMessage(MsgCMD.DEFENSE_AWARD_TONGBU);
    war().income.sync();
  }
  override recvMsg(): void {
    const { income } = war();
    // One answer decides the red mark, the colour of the button and whether a tap does anything,
    // so the three can't disagree.
    const isWaiting = income.incomeRed();
    this.x_list.show(income.award);
    this.x_red.visible = isWaiting;
    paintButton(this.x_okBtn, isWaiting ? 'yellow' : 'grey');
    // Set anew with each message, since the income may have been collected in the meantime.
    onTap(this.x_okBtn, isWaiting ? () => income.getIcome() : undefined);
  }
}
registerView('DefenseIncomePanel', DefenseIncomePanel);

/** Attack orders, of which each costs more than the last. */
export class DefenseBuyPanel extends smallPanel('Defense/DefenseBuyPanel') {
  /**
   * The cost is asked for the whole count, because a single price times the count would be too
   * low: orders at 100, 110 and 120 cost 330 together, not 300.
   */
  readonly #picker = new CountPicker(this.picker, (count) => showCost(this.price, war().orders.costOf(count)));

  override initData(): void {
    const { orders } = war();
    this.x_title.text = spaced(T.DEFENSELAB46);
    showAward(this.x_propRT, ORDER);
    // What the player holds can change while the panel is open, and with it the amounts shown and
    // the limit of the picker.
    followHoldings(this, () => this.recvMsg());
    onTap(this.x_noBtn, () => this.cost());
    onTap(this.x_okBtn, () => {
      // Read before `cost()` and kept for the purchase after it.
      const { count } = this.#picker;
      // When the check fails, nothing is bought and `cost()` isn't called, so the player can
      // choose a smaller count.
      if (!checkCost(orders.costOf(count))) return;
      this.cost();
      orders.buyPhysical(count);
    });
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSE_BUY_LING_SUC);
  }
  /** Midnight brings free attacks, and the first prices again. */
  override recvMsg(): void {
    const { orders } = war();
    this.x_now.text = fillIn(T.DEFENSE_ORDERS_HELD, [orders.getLing()]);
    this.x_left.text = fillIn(T.DEFENSE_ORDERS_TO_BUY, [orders.canBuy()]);
    showHeld(this.held, orders.getBuyLingCost());
    // The limit is set again at each redraw, as every purchase changes what the next orders cost.
    this.#picker.limit(orders.payable());
  }
}
registerView('DefenseBuyPanel', DefenseBuyPanel);
