import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import type { BaseView } from '../../../ui/views/BaseView.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { MONDAY } from '../week.ts';
import { answerLeagueButtons } from './buttons.ts';

const LEAGUE_FEATURE = 28;

const league = () => getInstance('RankMatchService');

/** The league's screen on Mondays, and for players who haven't signed up. */
export class RankMatchUi extends sceneView('RankMatch/RankMatch') {
  override init(): void {
    answerLeagueButtons(this);
    onTap(this.btnSignUp, () => league().signUp());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_MATCH_GET_MSG);
    TimeUtil.addTimer(this);
    league().getMsg();
  }
  override recvMsg(): void {
    // This screen was opened before the server had told that the player takes part: he gets the other one.
    if (league().isPlaying) getInstance('RankMatchControl').renew();
    const { isSign, applyNum, userRankingDw, promotionConfig } = league();
    this.lbStage.text = fillIn(T.LEAGUE_LAST_DIVISION, [league().getRankName(userRankingDw || 1)]);
    if (promotionConfig) this.x_emblem.skin = promotionConfig.image;
    this.lbNum.text = applyNum;
    this.btnSignUp.label = isSign ? T.LEAGUE_SIGNED : T.LEAGUE_SIGN_UP;
    this.upDate();
  }
  upDate(): void {
    const isMonday = TimeUtil.getWeek() === MONDAY;
    this.lbTimeDesc.text = isMonday ? T.LEAGUE_UNTIL_START : T.LEAGUE_UNTIL_SIGN_UP;
    this.lbTime.text = league().getTimeShow();
    paintButton(this.btnSignUp, isMonday && !league().isSign ? 'yellow' : 'grey');
  }
}
registerView('RankMatchUi', RankMatchUi);

/** To open the league, call `open` of its service, which finds out first whether the player has signed up. */
export class RankMatchControl extends BaseControl {
  constructor() {
    super('RankMatchUi', LEAGUE_FEATURE);
  }
  override getView(): BaseView {
    const screen = league().isPlaying ? 'RankMatchInfoUi' : 'RankMatchUi';
    if (screen !== this.uiView) this.view?.destroy();
    this.uiView = screen;
    return super.getView();
  }
  /** Opens the league's window anew if it shows: each day has other matches, and Monday another screen. */
  renew(): void {
    if (this.view?.isOpened && BaseControl.lastPanel === this.view) getInstance('ViewControl').addPanel(this);
  }
}
register('RankMatchControl', RankMatchControl);
