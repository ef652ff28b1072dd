import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { timer } from '../../../engine/timer.ts';
import { BATTLE } from '../../../ui/mainViews.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    LeveAddTipUiService: LeveAddTipUiService;
  }
}

const SILENT = -1;
/** How often a held-back pop-up looks whether the screen is free, in ms. */
const LOOK_AGAIN = 600;

/** Grants what new levels bring, and celebrates them when no battle is on the screen. */
export class LeveAddTipUiService {
  /** The level whose pop-up is held back; 0: none is. */
  fightTipLv = 0;
  #shown: BaseSmallPanel | undefined;

  constructor() {
    Message.add(MsgCMD.GET_ALLACTIVITY_MSG, this);
  }

  /** The server credits these without a word. */
  addAward(from: number, to: number): void {
    const passed = Table.getAll('expConfig').filter(({ lv, award }) => from < lv && lv <= to && award);
    MaterilDataManager.add(passed.map(({ award }) => award).join('#'), USEIngotMsg.SHENGJIHUODE, SILENT);
  }

  isFightView(): void {
    if (getInstance('ViewControl').viewType === BATTLE) this.fightTipLv = getInstance('UserDataModel').userLv;
    else this.isOpenView();
  }
  fightEndShowLvTip(): void {
    if (this.fightTipLv) this.isOpenView();
  }
  isOpenView(): void {
    const row = getInstance('UserDataModel').getLvConfig();
    if (!row) return;
    this.fightTipLv = 0;
    this.#shown?.removeSelf();
    this.#shown = makeView('LeveAddTipUi', row);
    getInstance('ViewControl').addSmallPanel(this.#shown, -1, false, true);
  }

  /** Another main view shows. Whatever mode was fought, its own windows and pop-ups come first. */
  recvMsg(): void {
    if (this.fightTipLv) timer.once(LOOK_AGAIN, this, this.#showWhenFree);
  }
  #showWhenFree(): void {
    const views = getInstance('ViewControl');
    if (views.viewType === BATTLE) return;
    if (views.smallPanel.numChildren) this.recvMsg();
    else this.fightEndShowLvTip();
  }
}
register('LeveAddTipUiService', LeveAddTipUiService);
