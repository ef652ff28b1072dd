import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import type { ActivityMsg } from '../../../ui/activity/ActivityMsg.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { countdown } from '../../common/countdown.ts';
import { OrderType } from '../../common/orders.ts';
import type { PackRow } from '../../common/packs.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';
import { showStrip } from '../strip.ts';
import { CountedPacks, FOR_THE_RUN } from './CountedPacks.ts';
import { PackPage } from './PackPage.ts';

const FEATURE = 237;
const WAR_SOUL_SUMMON = 58;
/** The run of this version is opened from the war-soul summon, and isn't among the activities. */
const WAR_SOUL_VERSION = 999;

/** An activity with a fixed list of goods: free ones, and others for things or for money. */
export class LimitStoreService extends CountedPacks {
  protected readonly orderType = OrderType.limitStore;

  constructor() {
    super(ActivityCMD.LIMIT_STORE, 'LimitStoreUi', FEATURE);
  }

  protected packRows(activityId: number): readonly PackRow[] {
    return this.rowsOf('activityLimitStoreConfig', activityId).map((row) => ({ ...row, limitationType: FOR_THE_RUN }));
  }
  protected countsChanged(): void {
    Message.send(MsgCMD.LIMITSTORE_RSH);
  }

  /** The run that the war-soul summon opens. The registry of open runs lacks it, because it has no entrance. */
  runBesideSummon(): ActivityMsg | undefined {
    const isStore = (id: number) => Table.get('activityConfig', id)?.activityType === this.activityType;
    const { activityArr } = getInstance('AllActivityService');
    return activityArr.find((run) => run.version === WAR_SOUL_VERSION && run.isOpen() && isStore(run.activityId));
  }
  isBesideSummon(activityId: number | undefined): boolean {
    return activityId !== undefined && this.runBesideSummon()?.activityId === activityId;
  }
  override runOf(activityId = this.activityId): ActivityMsg | null {
    return this.isBesideSummon(activityId) ? (this.runBesideSummon() ?? null) : super.runOf(activityId);
  }
  override redHandler(activityId = 0): boolean {
    return !this.isBesideSummon(activityId) && super.redHandler(activityId);
  }
}
register('LimitStoreService', LimitStoreService);

/** Opens the run that belongs to the war-soul summon. */
export class LimitStore999Service extends BaseControl {
  constructor() {
    super('LimitStore999Ui');
  }

  #run(): number | undefined {
    return getInstance('LimitStoreService').runBesideSummon()?.activityId;
  }
  override setOpenFun(): boolean {
    return this.#run() !== undefined;
  }
  override openView(parent: Node): boolean {
    this.activityId = this.#run();
    return this.activityId !== undefined && super.openView(parent);
  }
}
register('LimitStore999Service', LimitStore999Service);

export class LimitStoreUi extends PackPage {
  protected readonly poster: string = 'LimitStore/Poster5.jpg';
  protected readonly changed = MsgCMD.LIMITSTORE_RSH;

  protected get service(): CountedPacks {
    return getInstance('LimitStoreService');
  }
}
registerView('LimitStoreUi', LimitStoreUi);

export class LimitStore999Ui extends LimitStoreUi {
  protected override readonly poster = 'LimitStore/Poster999.jpg';

  override init(): void {
    showStrip('LimitStore/title999.png');
    super.init();
    countdown(this.x_time, this.service.getOverTime(this.activityId), { ended: T.huodongyijieshu });
  }
  /** Selects the war souls' tab again for the summon screen, which comes back now. */
  override removeViewHandler(): void {
    if (!getInstance('OpenService').isCanOpen(WAR_SOUL_SUMMON, false)) return;
    getInstance('RecruitMountService').index = summonKind.warSoul;
  }
}
registerView('LimitStore999Ui', LimitStore999Ui);
