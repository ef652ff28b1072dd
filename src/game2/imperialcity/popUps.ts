/** The pop-ups of the imperial city: ranking, reports and recorded fights, the honour hall, and short notices. */

import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import type { Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { AwardPreview } from '../../game/common/AwardPreview.ts';
import { TabRow } from '../../game/common/choice.ts';
import { showClaim } from '../../game/common/claimRow.ts';
import { claimableFirst } from '../../game/common/claimState.ts';
import { showClearRecord } from '../../game/common/clearRecord.ts';
import { showFightRecord } from '../../game/common/fightRecord.ts';
import { ownLooks, showFigure } from '../../game/common/podium.ts';
import { RankBoard } from '../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithPower, showRankAwards } from '../../game/common/rankRow.ts';
import { shownPowerWords } from '../../game/common/shownPower.ts';
import { untilTold } from '../../game/common/untilTold.ts';
import type { BraveTrialCombatInfo, HczbFightReportInfo } from '../../schema/types.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../ui/widgets/DB.ts';
import { HuangChengZbDtItemBaseItem, HuangChengZbReportListBaseItem, HuangChengZbVideoListBaseItem } from '../cells.ts';
import type { Chest } from './HuangChengZbDtService.ts';
import { replayFrom } from './PlaceFights.ts';
import { getHeadImg, placeById, placeOf } from './places.ts';

const city = () => getInstance2('HuangChengZbService');
const hall = () => getInstance2('HuangChengZbDtService');

// ---- the ranking and its awards

const tab = { ranking: 0, daily: 1, season: 2 } as const;

/**
 * Shows either the ranking or one of two award lists. Opening the view, choosing the ranking tab
 * and the end of a challenge each ask for the ranking; the answer arrives as an event and is drawn
 * by recvMsg.
 */
export class HuangChengZbRank extends smallPanel('Game2/HuangChengZb/HuangChengZbRank') {
  readonly #board = new RankBoard(this, { loadPage: () => city().getRank() });

  override initData(): void {
    // Both award tabs share one list, which is filled anew at each change. The ranking keeps its
    // rows visible while a fresh one is asked for.
    const onChange = (chosen: number) => {
      this.x_ranking.visible = chosen === tab.ranking;
      this.x_awards.visible = chosen !== tab.ranking;
      if (chosen === tab.ranking) city().getRank();
      else this.#showAwards(chosen === tab.season);
    };
    new TabRow(family(this, 'x_tab'), [tab.ranking, tab.daily, tab.season], { onChange });
    untilTold(() => city().rankTold.isKnown, this.x_cityName);
    // Draws what the service already has, so the view isn't blank until the answer comes. No event
    // is passed, hence the optional argument.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HUANGCHENGZB_RANKMSG);
    this.addMessage(MsgCMD.HUANGCHENGZB_OVER);
    city().getRank();
  }
  override recvMsg(...[event]: Partial<Received>): void {
    // The fights may have changed the order, so it is asked for again. The old rows are drawn
    // until HUANGCHENGZB_RANKMSG brings the new ones.
    if (event === MsgCMD.HUANGCHENGZB_OVER) city().getRank();
    const { rankMsg, userRank, cityId } = city();
    // The score of a row is the suitId of the player's place, shown by its name; an unknown one
    // gives an empty text.
    const nameOf = (suitId: number) => placeOf(suitId)?.name ?? '';
    const entries = rankMsg.map((row) => ({
      ...row,
      name: nameWithServer(row),
      detail: shownPowerWords(row),
      score: nameOf(row.rankData),
    }));
    // The standing keeps the place as text, and it is empty for a player without one. The check
    // comes first because Number('') would be 0 and be looked up as a place.
    const { userCityPlace } = city().standing;
    this.#board.show(entries, ownEntryWithPower(userRank, userCityPlace ? nameOf(Number(userCityPlace)) : ''));
    this.x_city.visible = cityId > 0;
    // The picture is set only for a real city, so no file is asked for with number 0.
    if (cityId > 0) this.x_city.skin = `HuangChengZbs/city${cityId}.png`;
    this.x_cityName.text = T.HCZB_CITYNAME[cityId] || T.ZANWU;
  }
  #showAwards(isSeason: boolean): void {
    // The flag becomes the number of the list: 0 for the daily awards, 1 for those of the season.
    const rows = city().getAwardArr(Number(isSeason));
    this.x_note.text = isSeason ? T.HUANGCHENGZB_SEASON : `${T.MEITIAN} 22:00 ${T.HUANGCHENGZB3}`;
    showRankAwards(
      this.x_awardList,
      rows.map(({ name: words, dayAward, award }) => ({ from: 1, to: 0, words, award: isSeason ? award : dayAward })),
    );
  }
}
registerView('HuangChengZbRank', HuangChengZbRank);

/** What the guards of a city win each day. */
export class HuangChengZbYuLan extends AwardPreview {
  constructor({ name, award }: { name: string; award: string }) {
    const note = `${T.MEIRIHUODONGSHOUSHENG}${name}${T.ZHUCHENG}${T.MENWEIKELINGQUYISHANGJIANGLI}`;
    super({ title: T.JIANGLIYVLAN, note, award }, 'Game2/HuangChengZb/HuangChengZbYuLan');
  }
}
registerView('HuangChengZbYuLan', HuangChengZbYuLan);

// ---- reports and recorded fights

const own = () => {
  const { user_id: userId, petName: name, dressHeadFrame: frameId } = getInstance('UserDataModel');
  return { userId, name, head: getInstance('UserDataModel').getMyHead(), frameId };
};

/** A guard's user id is minus the id of his place. */
function opponentOf({ userId, petName: name, fashion, sexId, frameId }: HczbFightReportInfo) {
  if (userId > 0) return { name, head: getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId };
  // User id -12 leads to row 12. This is the row id, not the suitId, so placeOf would find another
  // place or none.
  const place = placeById(-userId);
  return { name: place?.name ?? '', head: place ? getHeadImg(place) : '', frameId: 1 };
}

class HuangChengZbReportList extends HuangChengZbReportListBaseItem<HczbFightReportInfo> {
  override dataChange(report: HczbFightReportInfo): void {
    const { isVictory: isWin, time, sole: uuid, userId } = report;
    // The reports are drawn with the player as the attacker, so he is always on the same side and
    // `isVictory` is his result.
    const [attacker, defender] = [own(), opponentOf(report)];
    // The replay is told who won, as its closing screen depends on that. For a guard the negative
    // id is passed on as it is.
    const winner = isWin ? attacker : { userId, name: defender.name };
    const replay = () => city().fights.play({ uuid, from: replayFrom.reports, winner });
    showFightRecord(this.record, { attacker, defender, isAttack: true, isWin, time, replay });
  }
}

/**
 * Asks for the reports when it opens and after each challenge, and fills the list only when they
 * have arrived.
 */
export class HuangChengZbReport extends smallPanel('Game2/HuangChengZb/HuangChengZbReport') {
  override addViewHandler(): void {
    this.x_list.emptyText = T.ZANWUZHANBAOXINXI;
    this.addMessage(MsgCMD.HUANGCHENGZB_REPORTMSG);
    this.addMessage(MsgCMD.HUANGCHENGZB_OVER);
    city().zhanBao();
  }
  override recvMsg(...[event]: Received): void {
    // The end of a challenge brings no reports itself. It only causes a new request, whose answer
    // then takes the other branch.
    if (event === MsgCMD.HUANGCHENGZB_OVER) city().zhanBao();
    else this.x_list.setData(city().fightReport, HuangChengZbReportList);
  }
}
registerView('HuangChengZbReport', HuangChengZbReport);

/** The badge for each kind of recorded fight: won with the least power, the fastest, the latest. */
const BADGES: Record<number, string> = { 2: 'biaoShi2', 3: 'biaoShi1', 4: 'biaoShi3' };

class HuangChengZbVideoList extends HuangChengZbVideoListBaseItem<BraveTrialCombatInfo> {
  /**
   * Name, power and id have other names in the record than in the shared display, so they are
   * taken out here and put back under the expected ones.
   */
  override dataChange({ niceName: name, fightNum: power, sole: uuid, ...record }: BraveTrialCombatInfo): void {
    const { x_head: head, x_lab1, x_lab2, x_lab3: title, x_video } = this;
    const winner = { userId: record.userId, name };
    const replay = () => city().fights.play({ uuid, from: replayFrom.videos, winner });
    showClearRecord({ title, head, name: x_lab1, power: x_lab2, replay: x_video }, { ...record, name, power }, replay);
    const badge = BADGES[record.type];
    // Cells are filled again with other records, so the badge is hidden explicitly for kinds
    // without one.
    this.x_biaoShi.visible = badge !== undefined;
    if (badge) this.x_biaoShi.skin = `HuangChengZbs/${badge}.png`;
  }
}

export class HuangChengZbVideo extends smallPanel('Game2/HuangChengZb/HuangChengZbVideo') {
  override initData(): void {
    this.x_list.emptyText = T.OFFICE3;
    this.x_list.setData(city().allVideo, HuangChengZbVideoList);
  }
}
registerView('HuangChengZbVideo', HuangChengZbVideo);

// ---- the honour hall

class HuangChengZbDtItem extends HuangChengZbDtItemBaseItem<Chest> {
  override dataChange(chest: Chest): void {
    // Chests of both pages share this cell and carry no kind of their own. They are told apart by
    // whether the very same object is in the hall's list of honours.
    const isTreasure = !hall().honours.includes(chest);
    // `cityId` has two meanings: for a treasure it is the suitId of a place, for an honour the
    // number of places to be taken.
    const title = isTreasure
      ? fillIn(T.HUANGCHENGZB_CHEST, [placeOf(chest.cityId)?.name ?? ''])
      : fillIn(T.HUANGCHENGZB_PLACES, [chest.cityId]);
    const claim = () => hall().rydtAward(chest);
    const { award } = chest;
    // An honour counts towards its goal: with two places taken and a `cityId` of 3 it shows 2 of
    // 3. A treasure depends on one place, so it has no progress.
    const progress = isTreasure ? {} : { progress: [hall().taken, chest.cityId] as const };
    showClaim(this.claim, { title, award, state: hall().stateOf(chest), claim, ...progress });
  }
}

const page = { honours: 0, treasures: 1 } as const;

export class HuangChengZbDt extends smallPanel('Game2/HuangChengZb/HuangChengZbDt') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), [page.honours, page.treasures], {
    onChange: () => this.recvMsg(),
  });

  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HCZBDT_AWARD);
    // A newly taken place can open a chest without any claim, so the list also follows changes of
    // the standing.
    this.addMessage(MsgCMD.HUANGCHENGZB_SELECT);
  }
  override recvMsg(): void {
    const chestsOf = (it: number) => (it === page.honours ? hall().honours : hall().treasures);
    // The state is worked out afresh each time, so a chest that was just claimed moves behind
    // those still waiting.
    const chests = claimableFirst(chestsOf(this.#tabs.chosen), (chest) => hall().stateOf(chest));
    this.x_list.setData(chests, HuangChengZbDtItem);
    // The dots are set for both tabs, not just the open one, so the player sees a waiting chest on
    // the other page.
    this.#tabs.showDots((it) => chestsOf(it).some((chest) => hall().stateOf(chest) === 'claimable'));
  }
}
registerView('HuangChengZbDt', HuangChengZbDt);

// ---- notices

/** The player has become the guard of a city. */
export class HCZBWinShow extends smallPanel('Game2/HuangChengZb/HCZBWinShow')<number> {
  /**
   * `number` is the city just won; 4 gives the fourth name and city4.png.
   */
  override initData(number: number): void {
    this.x_lab.text = `${T.GONGXINICHENGWEI}${T.HCZB_CITYNAME[number] ?? ''}${T.ASGARDTXT9}`;
    this.x_city.skin = `HuangChengZbs/city${number}.png`;
    showFigure(this.x_user, ownLooks());
    // Told on opening and not on closing, so the greeting counts as given however the view is
    // left.
    city().fights.greeted();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) this.cost();
  }
}
registerView('HCZBWinShow', HCZBWinShow);

/**
 * The upper limit in milliseconds for the notice, should no end of the fights be announced.
 */
const LONGEST = 5000;

/** Shows while the fights for a place are skipped. */
export class HuangChengZbZdz extends smallPanel('Game2/HuangChengZb/HuangChengZbZdz', {
  isBackImg: false,
  isMask: true,
}) {
  override initData(): void {
    this.x_box.addChild(DBManager.createDragonByName('HuangChengZbs/zhandongzhongda.sk')).play(DBCMD.STAND);
    // Usually HUANGCHENGZB_OVER closes the notice earlier. The timer keeps the mask from blocking
    // the screen for longer than five seconds.
    timer.once(LONGEST, this, this.cost);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HUANGCHENGZB_OVER);
    // Skipped fights may be over before this is on the screen.
    if (!city().fights.series.isRunning) this.cost();
  }
  override recvMsg(): void {
    this.cost();
  }
  override removeViewHandler(): void {
    // If the event closed the notice after one second, the timer would otherwise call cost four
    // seconds later on a view already gone. It must name the same owner and method as timer.once.
    timer.clear(this, this.cost);
  }
}
registerView('HuangChengZbZdz', HuangChengZbZdz);
