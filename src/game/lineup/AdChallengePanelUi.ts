/*
 * Shows the player's own line-up on an editable board opposite the enemy he is about to fight.
 * `BoardPlace` holds the board and its editor; this view draws the other side, asking the editor's
 * mode for the enemy of the current team. Each refresh clears the old figures before it draws new
 * ones, and closing the view clears them as well.
 */
import { MsgCMD } from '../../core/events.ts';
import { register, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import { powerText } from './board/Board.ts';
import { type BoardData, BoardPlace } from './board/BoardPlace.ts';
import { facingLook, getCoordinateNpc } from './board/looks.ts';
import { OneHeroItem } from './board/OneHeroItem.ts';
import type { EnemySide } from './mode.ts';
import { mainLineup } from './modes/owned.ts';

/** The slots in the order in which their figures are drawn. Later ones lie on top. */
const DRAWING_ORDER = [7, 4, 1, 8, 5, 2, 9, 6, 3];

/** The board that faces the enemy: the player arranges his line-up, and the mode's fight follows the save. */
export class AdChallengePanelUi extends sceneView('Adventure/AdChenge')<BoardData | undefined> {
  readonly #place = new BoardPlace(this, facingLook);

  /**
   * Without a mode in `data`, the board edits the main line-up.
   */
  override init(data: BoardData | undefined): void {
    this.#place.open(data ?? mainLineup, () => this.recvMsg());
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_DMBL_GETMSG);
  }
  /** Each team may have an enemy of its own. */
  override recvMsg(): void {
    const editor = this.#place.board?.editor;
    // Without a board, or with a mode that names no enemy, this passes undefined, and the enemy is
    // shown as unknown.
    this.#npcRefresh(editor?.mode.enemy?.(editor.teamIndex));
  }
  override removeViewHandler(): void {
    this.#place.close();
    this.#clearEnemies();
  }

  /**
   * Three cases: no enemy shows the unknown sign and its label; an enemy without a power shows his
   * figures and another label; a known power is shown as a number. A power of 0 counts as known,
   * hence the comparison with undefined.
   */
  #npcRefresh(enemy: EnemySide | undefined): void {
    this.#clearEnemies();
    const power = enemy?.power;
    this.x_unknown.visible = !enemy;
    this.x_power1.visible = power !== undefined;
    this.x_unknownLab.visible = power === undefined;
    this.x_unknownLab.text = enemy ? T.ENEMY_BEYOND_COMPARE : T.ENEMY_UNKNOWN;
    if (power !== undefined) this.x_fntRunTime1.rushFntHBox(this.x_power1, powerText(power), FntCMD.POWER1);
    if (!enemy) return;
    for (const slot of DRAWING_ORDER) {
      const figure = enemy.slots.get(slot);
      if (!figure) continue;
      new OneHeroItem(figure, facingLook.figureScale, true).rushData(
        getCoordinateNpc(slot),
        this.x_npcBox,
        this.x_heroNameBox,
      );
    }
  }
  #clearEnemies(): void {
    // Loops over a copy, so that figures leaving `children` as they are destroyed can't make the
    // loop skip any.
    for (const figure of [...this.x_npcBox.children]) figure.destroy();
  }
}
registerView('AdChallengePanelUi', AdChallengePanelUi);

/**
 * `FightDmblService` opens this by its registered name for the attacks in its `FACING` list.
 */
export class AdChallengeControl extends BaseControl<AdChallengePanelUi> {
  constructor() {
    super('AdChallengePanelUi');
  }
}
register('AdChallengeControl', AdChallengeControl);
