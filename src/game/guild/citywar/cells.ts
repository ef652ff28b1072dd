/*
 * List rows for the windows of the city war. A list hands a row its record through dataChange,
 * which repaints the row from that record and from the tables, and sets what a tap does. What lies
 * outside the record, such as the city that is open, is read from DefenseService at that moment,
 * so a row shows a change there only when it is painted again. Taps go back to the service or to
 * ViewControl; the row keeps no state of its own.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type {
  BattlefieldReportInfo,
  SchoolBossGarrisonInfo,
  UserCityDefendTeamResponseInfo,
  UserSchoolCityInfo,
} from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type Claim, showClaim } from '../../common/claimRow.ts';
import { FIRST_FASHION } from '../../lead/LeadFashionConfig.ts';
import { colouredLine, markupOfLine, type Segment } from '../../social/notice/colouredLine.ts';
import { cityPicture } from './flags.ts';
import { DefenseCityModel, fullName } from './records.ts';

/**
 * The bar's width at 100%: a city at 75% gets 240 * 75 / 100 = 180.
 */
const FULL_BAR = 240;
/** The layout "04月05日 06:07". */
const MONTH_TO_MINUTE = 4;
const war = () => getInstance('DefenseService');

/**
 * City 0 means that nobody is posted anywhere, so it gets the words for being free. An id without
 * a row still gives the sentence, with an empty name in it.
 */
const guardedWords = (cityId: number): string =>
  cityId ? fillIn(T.ZHUSHOUZHONG, [Table.get('cityConfig', cityId)?.name ?? '']) : T.DEFENSE_FREE;

/** A member with his team. */
export class DefenseTeamItem extends sceneItem('Defense/DefenseTeamItem')<UserCityDefendTeamResponseInfo> {
  override dataChange(team: UserCityDefendTeamResponseInfo): void {
    const { petName, sexId, fashion, frameId, cityId, userId } = team;
    // A fashion of 0 stands for none, so the head falls back to the first fashion of that sex.
    this.x_icon.initHead(getInstance('LeadActorService').getHeadImage(fashion || FIRST_FASHION, sexId), frameId, false);
    this.x_nameLab.text = petName;
    this.x_power.text = guardedWords(cityId);
    this.x_btn.label = T.CHAKAN;
    // The player's own row has no button, as it would only show him himself.
    this.x_btn.visible = userId !== getInstance('UserDataModel').user_id;
    onTap(this.x_btn, () => war().news.targetUserInfo(team));
  }
}

/** A beast of the guild. A tap on its picture leads to what it can do. */
export class DefenseDogzItem extends sceneItem('Defense/DefenseDogzItem')<SchoolBossGarrisonInfo> {
  override dataChange({ bossId, bossLv, city }: SchoolBossGarrisonInfo): void {
    const row = Table.get('factionBossConfig', bossId);
    // Placing and withdrawing are the same call below. Only label and colour differ here, and the
    // service tells by the beast's present city which of the two is meant.
    const isHere = city === war().cityId;
    this.x_icon.skin = row?.icon ?? '';
    this.x_name.text = row?.name ?? '';
    this.x_name.color = Contents.nameColour(row?.quality ?? 1);
    this.x_lv.text = bossLv + T.JI;
    this.x_city.text = guardedWords(city);
    this.x_btn.label = isHere ? T.CHELI : T.ZHUSHOU;
    paintButton(this.x_btn, isHere ? 'blue' : war().getCityOccupy() ? 'yellow' : 'grey');
    onTap(this.x_btn, () => war().garrisons.garrsionDogz(bossId, war().cityId));
    const beast = getInstance('GuildDogzService').getDogz(bossId);
    // For a beast that GuildDogzService doesn't find, undefined goes in place of a handler, as
    // there is nothing to show.
    onTap(
      this.x_icon,
      beast ? () => getInstance('ViewControl').addSmallPanel(makeView('DefenseDogzTips', beast)) : undefined,
    );
  }
}

/** A city of the guild. The button leads to it. */
export class DefenseCityInfoList extends sceneItem('Defense/DefenseCityInfoList')<UserSchoolCityInfo> {
  override dataChange(info: UserSchoolCityInfo): void {
    const row = Table.get('cityConfig', info.cityId);
    // The model is made for getHp alone and then dropped. The guild's fields only complete the
    // record that its constructor takes.
    const hp = new DefenseCityModel({ ...info, school: '', schoolName: '', identification: '' }).getHp();
    this.x_city.skin = cityPicture(row?.lv ?? 1);
    this.x_name.text = fullName(info.cityId);
    this.x_teams.text = fillIn(T.DEFENSE_TEAMS, [info.teamNum]);
    this.x_hp.width = (FULL_BAR * hp) / 100;
    this.x_hpNum.text = `${hp}%`;
    // A city without a row has no state to open, so its button does nothing.
    onTap(this.x_btn, () => row && this.#goTo(row.id, row.stateBelongs));
  }
  /** Opens the map of a city's state, which then opens the city. */
  #goTo(cityId: number, stateId: number): void {
    // Both ids must be set before addPanel, because the map reads them when it opens.
    const views = getInstance('ViewControl');
    views.removeSmallPanel();
    war().jumpId = cityId;
    war().stateId = stateId;
    views.addPanel('DefenseControl');
  }
}

/**
 * An award for held cities. showClaim paints the whole row.
 */
export class DefenseOccupyAwardItem extends sceneItem('Defense/DefenseOccupyAwardItem')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

export class DefenseReportItem extends sceneItem('Defense/DefenseReportItem')<BattlefieldReportInfo> {
  override dataChange(report: BattlefieldReportInfo): void {
    const city = Table.get('cityConfig', report.cityId);
    this.x_time.text = alltime(report.time, false, MONTH_TO_MINUTE);
    this.x_city.skin = cityPicture(city?.lv ?? 1);
    this.x_cityName.text = city?.name ?? '';
    // The pieces are read in order as one sentence: who took the city, from whom, and which. Names
    // are marked as player or place so that they can be coloured; bare strings are plain words.
    const line: Segment[] = [{ player: report.userSchoolName }, T.DE, { player: report.userName }, T.DEFENSE_FROM];
    // A report without an opposing guild tells of a city taken from its guards.
    line.push({ player: report.opponentSchoolName || T.DEFENSE_FROM_GUARDS }, T.DEFENSE_TOOK);
    line.push({ place: fullName(report.cityId) });
    this.x_content.markup = markupOfLine(colouredLine(line, 'chat'));
  }
}
