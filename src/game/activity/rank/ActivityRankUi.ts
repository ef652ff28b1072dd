/*
 * Draws a race from what ActivityRankService keeps: the first place, the list below it and the
 * player's own rank. At first init shows an empty first place and the rank known so far;
 * addViewHandler then asks for the list, whose message redraws all three parts. Meanwhile upDate
 * shows the time until the next forced fetch and starts that fetch when it is due.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showPlace } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showTimeLeft } from '../page.ts';
import { ActivityRankList } from './ActivityRankList.ts';
import type { RaceList } from './ActivityRankService.ts';
import { faceOf, mountOf, showFace } from './looks.ts';
import { entryCondition, type RaceType, type Standing } from './standings.ts';

const INGOTS = '1:1:1';

const races = () => getInstance('ActivityRankService');

/** The page of a ranking race: who leads, the places behind him, and the player's own. */
export class ActivityRankUi extends sceneView('ActivityRank/ActivityRank') {
  get #raceId(): number {
    return this.activityId ?? 0;
  }
  get #type(): RaceType | null {
    return races().getTypeConfig(this.#raceId);
  }

  override init(): void {
    const type = this.#type;
    this.x_lab1.text = T.HUODONGTIME;
    this.x_lab2.text = T.ACTIVITY_RANK1;
    this.x_lab3.text = type?.intro ?? '';
    this.x_integralLab.text = type?.text1 ?? T.CHALLENGETRIAL_LAB7;
    this.x_myIntegralLab.text = type?.text1 ?? T.ACTIVITY_RANK3;
    this.x_myRankLab.text = T.WODEPAIMING;
    this.x_awardList.show(races().getFirstAward(this.#raceId));
    showTimeLeft(this.x_time, this.activityId);
    if (type) getInstance('NavStuffBarControl').setStuffData(type.image, [INGOTS]);
    // Until the first reply for this race, rank 0 and the empty first place drawn below mean "not
    // known yet" and not "nobody". isTold turns true once that reply has been stored.
    untilTold(() => races().isTold(this.#raceId), this.x_name, this.x_notHero, this.x_myRank, this.x_nowVLab);
    this.#showFirst({ rank: 1, rankData: '0', bracket: undefined });
    this.#showOwn();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIVITY_RANK_GETMSG);
    // A list less than 30 seconds old is sent again at once instead of being fetched, so the
    // subscription has to come before this call.
    races().getRankMsg(this.#raceId);
    TimeUtil.addTimer(this);
    // Fills in the countdown now instead of leaving it to the timer.
    this.upDate();
  }
  upDate(): void {
    // The forced call resets the shared time at once, without waiting for the reply. The next line
    // therefore shows about five minutes again, and later calls don't repeat the fetch. Once the
    // run is over nothing more is fetched.
    if (races().getNextRush() <= 0 && races().runOf(this.#raceId)) races().getRankMsg(this.#raceId, true);
    this.x_rushTime.text = activityTime(races().getNextRush());
  }
  override recvMsg(...[cmd, data]: Received): void {
    // The message serves all races, so a late list of another race must not be drawn here.
    // Checking the command first also gives data its type.
    if (cmd === MsgCMD.ACTIVITY_RANK_GETMSG && data.activityId === this.activityId) this.#showList(data);
  }

  #showList({ firstData, rank_msg }: RaceList): void {
    const type = this.#type;
    this.#showFirst(firstData);
    this.#showOwn();
    this.x_list.setData(
      rank_msg.map((standing) => ({ standing, type })),
      ActivityRankList,
    );
  }

  #showFirst({ racer, rankData, bracket }: Standing): void {
    this.x_name.text = faceOf(racer).name;
    this.x_integralNum.text = rankData;
    // The condition for first place is of use only while nobody holds it.
    this.x_rankNeed.text = racer ? '' : entryCondition(bracket, this.#type);
    this.x_firstBox.visible = racer !== undefined;
    this.x_user.visible = racer !== undefined;
    this.x_notHero.visible = racer === undefined;
    showFace(this.x_headRunTime, racer);
    // Without a racer there is nothing to pass on; the figure was hidden above.
    if (racer)
      this.x_user.setInfo(racer.sexId, racer.fashion, ...mountOf(racer), racer.title, 1, 0, '', racer.mountSkinId);
  }

  #showOwn(): void {
    const { rank, rankIntegral } = races().getMyRank(this.#raceId);
    // A rank of 0 or less means that the player isn't on the list.
    const isRanked = rank > 0;
    const score = digitalConversion(rankIntegral);
    showPlace({ medal: this.x_rankImg, place: this.x_myRank }, rank, isRanked ? String(rank) : T.NO_RANK);
    this.x_myIntegral.text = score;
    for (const node of [this.x_myIntegralLab, this.x_myIntegral, this.x_myAward]) node.visible = isRanked;
    this.x_myAward.show(races().getConfigByRank(rank, this.#raceId)?.award);
    // For a player off the list the usual score labels are hidden, so his score appears here
    // instead, behind the name of what is counted.
    this.x_nowVLab.text = isRanked ? '' : `${T.NOWVERSIONLAB}${this.#type?.text1 ?? T.CHALLENGETRIAL_LAB7} ${score}`;
  }

  override touchTapHandler({ target }: Touch): void {
    const type = this.#type;
    // A race without a row in the type table has no page to jump to, so the button then does
    // nothing.
    if (target === this.x_againBtn && type) getInstance('PackService').jumpView(type.skipId);
  }
}
registerView('ActivityRankUi', ActivityRankUi);
