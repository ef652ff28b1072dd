/*
 * Shows the awards for gained heroes, with a bar of rounds where the table has them. The page
 * holds no state: `recvMsg` builds both lists from the service, and each entry carries the
 * functions that its taps call. Choosing a round or claiming an award changes the service, whose
 * message brings the page back to `recvMsg`. The second page is the same code with another poster
 * and another service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroGainBtnItemBaseItem } from '../../../ui/cells.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { ActivityListPage } from '../../activity/ActivityListPage.ts';
import { goTo } from '../../city/places.ts';
import { paintTab } from '../../common/choice.ts';
import { GainItem } from './GainItem.ts';
import type { HeroGainService } from './HeroGainService.ts';

interface Round {
  phase: number;
  isOpen: boolean;
  isLocked: boolean;
  isRed: boolean;
  choose(): void;
}

class HeroGainBtnItem extends HeroGainBtnItemBaseItem<Round> {
  override dataChange({ phase, isOpen, isLocked, isRed, choose }: Round): void {
    this.x_lab.text = fillIn(T.HERO_GAIN_ROUND, [phase]);
    this.x_lockImg.visible = isLocked;
    this.x_red.visible = isRed;
    paintTab(this.x_bg, this.x_lab, isOpen);
    // The round on show gets no handler. A tap on another one, even a locked one, goes through
    // `setPhases`, whose message redraws the page.
    onTap(this.x_bg, isOpen ? undefined : choose);
  }
}

function toRecruit(): void {
  getInstance('ViewControl').setMainView(CITY);
  goTo('recruit');
}

/** The page of the awards for gained heroes. */
export class HeroGainOne extends ActivityListPage {
  protected readonly poster: string = 'HeroGain/img_gain_01.jpg';
  protected get service(): HeroGainService {
    return getInstance('HeroGainOneService');
  }

  constructor() {
    super();
    // Drops the round chosen on an earlier visit, so that the page starts with the last open one.
    // `service` is a getter, so a subclass's own is already used here, whereas its `poster` is set
    // only after this constructor.
    this.service.setPhases(0);
  }
  override init(): void {
    this.showPoster(this.poster);
    this.x_explainBtn.visible = true;
    this.x_btnList.visible = this.service.getBtnData().length > 0;
    const rules = T.HERO_GAIN_LAB1 + T.HERO_GAIN_LAB2 + T.HERO_GAIN_LAB3;
    onTap(this.x_explainBtn, () => getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', rules)));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_AGIN_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Comes after the subscriptions, as the reply reaches the page only through the message that
    // the service sends.
    this.service.getMsg();
  }
  override recvMsg(): void {
    const { service } = this;
    const chosen = service.getPhases();
    const rounds = service.getBtnData().map(
      (phase): Round => ({
        phase,
        isOpen: phase === chosen,
        isLocked: !service.getIsUnlock(phase),
        isRed: service.isPhaseRed(phase),
        choose: () => service.setPhases(phase),
      }),
    );
    this.x_btnList.setData(rounds, HeroGainBtnItem);
    const claims = service.getDataArr().map((row) => ({
      id: row.id,
      title: row.text,
      award: row.award,
      progress: [service.getHeroNum(row.quality), row.num] as const,
      state: service.getStateOf(row),
      isLocked: !service.getIsUnlock(row.phases),
      claim: () => service.drawAward(row),
      go: toRecruit,
    }));
    this.showRows(claims, GainItem);
  }
}
registerView('HeroGainOne', HeroGainOne);

/** The page of the activity with rounds. */
export class HeroGainTwo extends HeroGainOne {
  protected override readonly poster = 'HeroGain/img_gain_02.jpg';
  protected override get service(): HeroGainService {
    return getInstance('HeroGainTwoService');
  }
}
registerView('HeroGainTwo', HeroGainTwo);
