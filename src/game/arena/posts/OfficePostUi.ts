/*
 * Draws the posts with their holders and stars, and the pop-up for the three highest posts. Both
 * only read the service: the views register for its messages and redraw what can change in
 * `recvMsg`, which they also call once while they are set up. Tapping a post asks the server for
 * its defenders, and the reply opens the panel. The control ties the main view to the number of
 * its feature.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { countdown } from '../../common/countdown.ts';
import { showStars } from '../../common/stars.ts';
import { showRules } from '../../lead/showLead.ts';
import { openFromHub } from '../hub/contests.ts';
import { postDefence } from './lineups.ts';
import { PODIUM_POSTS, POSTS_FEATURE } from './PostSeason.ts';
import type { Post } from './rules.ts';
import { showPlayerHead, showPostSeat } from './seat.ts';

const posts = () => getInstance('OfficePostService');

class OfficePostView extends sceneItem('OfficePost/OfficePostView')<Post> {
  override dataChange({ id, cityId }: Post): void {
    this.x_content.text = fillIn(T.POST_SOURCE, [cityId]);
    onTap(this.x_area, () => posts().fightInfo(id));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.OFFICEPOST_GETMSG, MsgCMD.OFFICEPOST_ZAN, MsgCMD.OFFICEPOST_FIGHT);
  }
  override recvMsg(): void {
    showPostSeat(this.seat, this.data.id);
    showStars(this.x_starBox, posts().starsAt(this.data.id));
  }
}

/** All posts, the highest above the others. */
export class OfficePostUi extends sceneView('OfficePost/OfficePost') {
  override init(): void {
    const all = Table.getAll('postConfig');
    // Relies on the table listing the highest post first.
    EuiUtil.setListData(this.x_first, OfficePostView, all.slice(0, 1));
    EuiUtil.setListData(this.x_others, OfficePostView, all.slice(1));
    this.recvMsg();
  }
  override addViewHandler(): void {
    // Claiming an award changes both the goal and the red dot, hence its message here.
    this.addMessage(MsgCMD.OFFICEPOST_GETMSG, MsgCMD.OFFICEPOST_GET_AWARD, MsgCMD.OFFICEPOST_FIGHT);
  }
  override recvMsg(): void {
    // The goal is the first award not yet claimed: with awards for 5 and 10 stars, the first
    // claimed and 7 stars, this reads 7/10. Until the first is claimed, it reads 7/5.
    const stars = `${posts().getTotleStar()}/${posts().getMaxStarShow()?.starNum ?? 0}`;
    this.x_fntRunTime.rushFntHBox(this.x_fnt, stars, FntCMD.PROP_WHITE);
    // The dot stands for awards that wait to be claimed, not for tries that are left.
    this.x_red.visible = posts().redHandler();
    countdown(this.x_time2, posts().getOverTime());
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_recordBtn) views.addSmallPanel(makeView('OfficePostAward'));
    else if (target === this.x_battle) views.addPanel('HeroDmblControl', postDefence);
    else if (target === this.x_explain) showRules(T.POST_RULES);
  }
}
registerView('OfficePostUi', OfficePostUi);

export class OfficePostControl extends BaseControl {
  constructor() {
    super('OfficePostUi', POSTS_FEATURE);
  }
}
register('OfficePostControl', OfficePostControl);

/** The holders of the three highest posts, shown at the day's first login. */
export class OfficePostSource extends smallPanel('OfficePost/OfficePostSource') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.OFFICEPOST_ZAN);
    this.addMessage(MsgCMD.OFFICEPOST_GETMSG);
  }
  override recvMsg(): void {
    // The ids are also part of the names of the scene's nodes, so another podium post would need
    // nodes of its own.
    for (const id of PODIUM_POSTS) {
      const holder = posts().getPlayerByGz(id);
      showPostSeat(this[`seat${id}`], id);
      showPlayerHead(this[`x_headIcon${id}`], holder);
      // Emptied when the post has no holder, since a new week can remove him while the pop-up is
      // open.
      this[`x_lv${id}`].text = holder ? `Lv.${holder.lv}` : '';
    }
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_goTo) return;
    getInstance('ViewControl').setMainView(CITY);
    openFromHub('OfficePostControl');
    this.cost();
  }
}
registerView('OfficePostSource', OfficePostSource);
