/** The pop-ups before a match of the draft relay, and after it. */

import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showCost } from '../../../game/common/cost.ts';
import { type FacingTeam, showFacingTeams } from '../../../game/common/facingTeams.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { headsIn, powerOfTeam } from './heroes.ts';
import { TXBWSelectHeroItem } from './TXBWSelectHero.ts';

const service = () => getInstance2('TXBWService');

/**
 * The words and heads for one side of a pairing. An empty team string gives no heads and the text
 * for a missing team, so callers needn't check it. `number` counts from 1, because it is put into
 * the text as it is.
 */
const shown = (team: string, number: number): FacingTeam =>
  team
    ? { heroes: headsIn(team), words: fillIn(T.TXBW_TEAM, [number, powerWords(powerOfTeam(team))]) }
    : { heroes: [], words: T.TXBW_NO_TEAM };

/** The opponent whom the server has found, and the teams of both sides. */
export class TXBWFightView extends smallPanel('Game2/TXBW/TXBWFightView') {
  /**
   * Both buttons only pass the tap on to the fights. The view fills itself once here and again
   * through `recvMsg` when a rematch has brought another opponent.
   */
  override initData(): void {
    const { fights } = service();
    onTap(this.x_againBtn, () => fights.rematch());
    onTap(this.x_fightBtn, () => fights.begin());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TXBW_MATEEMENY_SUCCESS);
  }
  override recvMsg(): void {
    const { opponent, rematchNum, teams } = service().fights;
    // Without an opponent there is nothing to draw, so the nodes stay as they are.
    if (!opponent) return;
    const { fashion, sexId, frameId, victoryNum, integral } = opponent;
    this.x_head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
    this.x_name.text = nameWithServer(opponent);
    this.x_record.text = fillIn(T.TXBW_OPPONENT, [victoryNum, digitalConversion(integral)]);
    // With no rematches yet, 0 gives an empty line rather than a sentence about zero.
    this.x_again.text = rematchNum ? fillIn(T.TXBW_REMATCHED, [rematchNum]) : '';
    // Index 0 fills the row of the first teams and index 1 that of the second. A side with a
    // single team has no entry at index 1, so '' goes to `shown` and the row says that there is no
    // team.
    for (const [i, nodes] of [this.first, this.second].entries()) {
      showFacingTeams(nodes, { left: shown(teams.own[i] ?? '', i + 1), right: shown(teams.enemy[i] ?? '', i + 1) });
    }
  }
}
registerView('TXBWFightView', TXBWFightView);

/** The heroes of whom the player may take one into his run. */
export class TXBWSelectPanel extends smallPanel('Game2/TXBW/TXBWSelectPanel')<number> {
  /**
   * The id of the hero picked, or 0 for none. It is one value for all pools, so a pick in one pool
   * replaces a pick in another.
   */
  #chosen = 0;

  override initData(activityId: number): void {
    onTap(this.x_refreshBtn, () => service().booty.rushBooty(activityId));
    onTap(this.x_okBtn, () => {
      if (this.#chosen) service().booty.take(activityId, this.#chosen);
      else TipsControl.show(T.TXBW_BOOTY_NONE);
    });
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TXBWRUSHBOOTYSUCCESS);
  }
  /** Called when other heroes are offered, or the player has taken one. */
  override recvMsg(): void {
    // The old pick may not be among the new heroes, so it is dropped before the list is drawn.
    // Otherwise the OK button could still ask for a hero who is no longer offered.
    this.#chosen = 0;
    if (service().hasBooty(this.data)) this.#show();
    else this.cost();
  }
  #show(): void {
    const { booty } = service();
    // Every pick redraws the whole list, since `chosen` is copied into the pools when they are
    // built. Changing `#chosen` alone would leave the mark on the hero picked before.
    const pools = booty.offer(this.data).map((pool) => ({
      ...pool,
      isGiven: false,
      chosen: [this.#chosen],
      choose: ({ heroId }: { heroId: number }) => {
        this.#chosen = heroId;
        this.#show();
      },
    }));
    EuiUtil.setListData(this.x_list, TXBWSelectHeroItem, pools);
    // Read anew at each redraw, because the price depends on the draws already made.
    showCost(this.price, booty.refreshCost(this.data));
  }
}
registerView('TXBWSelectPanel', TXBWSelectPanel);
