/*
 * Draws the knockout bracket of the chosen tab and starts the replay of a match picked in it. The
 * chosen tab is kept in the championship service rather than in the view, so it outlives the
 * screen: init reads it back and each change writes it. Seats come from the rounds as user ids,
 * are turned into names and heads here, and go to the shared bracket helper. A championship
 * message redraws everything, while the timer renews just the stage label and lets the service ask
 * for missing data.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { type BracketNodes, type SeatHolder, type Seats, showBracket } from '../../../game/common/bracket.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { HeadUi } from '../../../game/player/HeadUi.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { NO_STAGE } from './schedule.ts';
import { ARENA_SHOP } from './shop.ts';
import { FINAL_TAB, replayFrom } from './ZhengBaService.ts';

const season = () => getInstance2('ZhengBaService');

function holderOf(userId: number): SeatHolder & { id: number } {
  const player = season().rounds.getByUserIdData(userId);
  // A player the rounds don't know still gets an entry with his id and a blank name, so his seat
  // counts as taken and his match can still be looked up by id.
  if (!player) return { id: userId, name: '' };
  const head = getInstance('LeadActorService').getHeadImage(player.fashion, player.sexId);
  return { id: userId, name: nameWithServer(player), head, frameId: player.frameId };
}

/** The knockout: one of its four groups, or the last four. It opens with the tab that the player has chosen last. */
export class ZhengBaMatchUi extends sceneView('ZhengBa/ZhengBaMatch') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), [1, 2, 3, 4, FINAL_TAB], {
    onChange: (tab) => {
      season().selTab = tab;
      this.refresh();
    },
  });

  override init(): void {
    this.#tabs.chosen = season().selTab;
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHENGBA_MSG);
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    this.refresh();
  }
  upDate(): void {
    // Without this check stageName would be wrong between stages, because it raises the -1 of "no
    // stage" to index 0 and would give the first name in the list.
    this.x_paceLab.text = season().getStageNum() === NO_STAGE ? T.BENSAIJIJIESUO : season().stageName;
    season().keepUpToDate();
  }

  refresh(): void {
    const { chosen } = this.#tabs;
    const { rounds } = season();
    const isFinal = chosen === FINAL_TAB;
    this.x_groupBox.visible = !isFinal;
    this.x_finalBox.visible = isFinal;
    if (isFinal) this.#show(this.final, rounds.finalSeats());
    else this.#show(this.group, rounds.groupSeats(chosen));
    // Sets the stage label at once instead of leaving it to the next tick of the timer.
    this.upDate();
  }
  #show(nodes: BracketNodes & { head1: HeadUi }, seats: Seats<number>): void {
    // The server may write 0 for an empty seat.
    const holders = seats.map((userId) => (userId ? holderOf(userId) : undefined));
    showBracket(nodes, holders, ({ one, other }) => {
      // With an empty seat on either side there is no match, so the id below becomes 0 and fightHf
      // shows its "no replay" tip without sending a request.
      const fight = one && other && season().rounds.knockoutMatch(one.id, other.id);
      season().fightHf(fight?.fightId ?? 0, replayFrom.bracket);
    });
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_shopBtn) getInstance('ViewControl').addPanel('ArenaShopControl', ARENA_SHOP);
  }
}
registerView('ZhengBaMatchUi', ZhengBaMatchUi);
