/*
 * Two small windows around the wish: one to pick the hero, one that lists the awards for draws.
 * Both ask `WishHeroService` for what they show and hand the player's choice or claim back to it.
 * The award list reads the service again on each `WISHHERO_TASK` message, and a row closes it
 * through `WISHHERO_TASK_CLOSE`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { WishHeroTaskItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { PrizeChoice } from '../../common/PrizeChoice.ts';
import type { WishTask } from './WishHeroService.ts';

const wishes = () => getInstance('WishHeroService');

/** The player chooses the hero that he wishes for. */
export class WishHeroSelectUi extends PrizeChoice {
  constructor() {
    super('WishHero/WishHeroSelect', {
      options: wishes().getSelectArr(),
      chosen: wishes().getSelectInfo()?.id ?? 0,
      choose: (id) => wishes().select(id),
    });
  }
}
registerView('WishHeroSelectUi', WishHeroSelectUi);

class WishHeroTaskItem extends WishHeroTaskItemBaseItem<WishTask> {
  override dataChange(task: WishTask): void {
    showClaim(this.claim, {
      title: fillIn(T.WISH_TASK, [task.num]),
      award: task.award,
      progress: [wishes().getRecuitNum(), task.num],
      state: wishes().stateOfTask(task),
      claim: () => wishes().claimTaskAward(task),
      // The row reaches its window by message; `recvMsg` below then closes it.
      go: () => Message.send(MsgCMD.WISHHERO_TASK_CLOSE),
    });
  }
}

/** Awards for the number of draws. */
export class WishHeroTaskUi extends smallPanel('WishHero/WishHeroTask') {
  override initData(): void {
    this.x_list.setData(wishes().getArr(), WishHeroTaskItem);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WISHHERO_TASK);
    this.addMessage(MsgCMD.WISHHERO_TASK_CLOSE);
  }
  /**
   * With two messages subscribed above, whatever isn't `WISHHERO_TASK` closes the window; a third
   * one needs its own branch here.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.WISHHERO_TASK) this.initData();
    else this.cost();
  }
}
registerView('WishHeroTaskUi', WishHeroTaskUi);
