import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { List } from '../../engine/List.ts';
import { Contents } from '../../ui/Contents.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { tapOrHold } from '../../ui/tools/hold.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';
import { showAward } from './AwardStrip.ts';
import type { SceneWith } from './scenesWith.ts';

interface ChoiceNodes {
  list: List;
  no: Button;
  yes: Button;
}

export interface PrizeOption {
  id: number;
  award: string;
  /** Below the prize, in place of its name. */
  note?: string;
  /** Why it can't be chosen, in a few characters. */
  lock?: string | undefined;
}

export interface PrizeChoosing {
  options: readonly PrizeOption[];
  /** The option that was chosen before; 0 for none. */
  chosen: number;
  /** Called with the marked option when the player confirms. False keeps the pop-up open. */
  choose(id: number): unknown;
}

interface ShownOption extends PrizeOption {
  isChosen: boolean;
  isMarked: boolean;
  mark(): void;
}

class PrizeOptionCell extends sceneItem('LuckyCard/LuckyCardList')<ShownOption> {
  constructor() {
    super();
    // Only the cell itself takes taps, so that the icon doesn't open its tip at the first one.
    this.x_icon.mouseEnabled = false;
    this.mouseEnabled = true;
    tapOrHold(
      this,
      () => (this.data.isMarked || this.data.lock ? this.#showTip() : this.data.mark()),
      () => this.#showTip(),
    );
  }
  override dataChange({ award, note, lock = '', isChosen, isMarked }: ShownOption): void {
    const { name, quality } = showAward(this.x_icon, award);
    this.x_name.text = note ?? name;
    if (note === undefined) this.x_name.color = Contents.nameColour(quality);
    this.x_chosen.visible = isChosen;
    this.x_select.visible = isMarked;
    this.x_mask.visible = this.x_lock.visible = lock !== '';
    this.x_lock.text = lock;
  }
  #showTip(): void {
    new PropParsingTools(this.data.award).addTip();
  }
}

/**
 * Lets the player choose one of several prizes, on any scene that is made with `prizeChoice`. A tap marks a prize; a
 * second one, or a finger that stays, shows what it is. Nothing is taken before the player confirms.
 *
 *     super('LeXiangPinTu/LeXiangPinTuBuild', {
 *       options: [{ id, award, note, lock }],
 *       chosen,
 *       choose: (id) => service().choose(id), // false keeps the pop-up open
 *     });
 */
export class PrizeChoice extends BaseSmallPanel {
  declare readonly choice: ChoiceNodes;
  #choosing: PrizeChoosing;
  #marked: number;

  constructor(scene: SceneWith<{ choice: ChoiceNodes }>, choosing: PrizeChoosing) {
    super(scene, undefined);
    this.#choosing = choosing;
    this.#marked = choosing.chosen;
    this.choice.no.on('tap', () => this.cost());
    this.choice.yes.on('tap', this.#confirm, this);
    this.#show();
  }

  /** Shows the options anew when the server has told more. What the player has marked himself stays marked. */
  protected refill(choosing: PrizeChoosing): void {
    if (this.#marked === this.#choosing.chosen) this.#marked = choosing.chosen;
    this.#choosing = choosing;
    this.#show();
  }
  #show(): void {
    const { options, chosen } = this.#choosing;
    const shown = options.map((option) => ({
      ...option,
      isChosen: option.id === chosen,
      isMarked: option.id === this.#marked,
      mark: () => {
        this.#marked = option.id;
        this.#show();
      },
    }));
    EuiUtil.setListData(this.choice.list, PrizeOptionCell, shown);
  }
  #confirm(): void {
    if (!this.#marked) TipsControl.show(T.PRIZE_CHOICE_NONE);
    else if (this.#choosing.choose(this.#marked) !== false) this.cost();
  }
}
