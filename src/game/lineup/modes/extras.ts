/** Boxes that several modes lay over the board: `extraBox` of their line-ups. */
import { type EventId, Message } from '../../../core/Message.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { ExtraBox } from '../mode.ts';

/** Below the tools on the left, where a defence has no heroes. */
const BELOW_TOOLS = { left: 8, top: 218 } as const;
/** Above the heads of both sides. */
const BESIDE_TALISMANS = { left: 470, top: 178 } as const;

interface HiddenTeam {
  /** The team that challengers don't see, from 1; 0: none. */
  chosen(): number;
  choose(team: number): void;
  /** Tells that the choice has changed. */
  event: EventId;
}

class HiddenTeamBox extends sceneNode('HeroDmbl/HiddenTeam') implements ExtraBox {
  readonly node = this;
  readonly #choice: HiddenTeam;

  constructor(choice: HiddenTeam) {
    super();
    this.#choice = choice;
    Object.assign(this, BELOW_TOOLS);
    for (const [i, line] of family(this, 'x_hide').entries()) {
      family(this, 'x_hideLab')[i]!.text = fillIn(T.TEAM_NAME, [i + 1]);
      // A tap on the hidden team shows it again.
      onTap(line, () => choice.choose(choice.chosen() === i + 1 ? 0 : i + 1));
    }
    Message.add(choice.event, this);
    this.refresh();
  }

  refresh(): void {
    for (const [i, tick] of family(this, 'x_gou').entries()) tick.visible = this.#choice.chosen() === i + 1;
  }
  recvMsg(): void {
    this.refresh();
  }
  override destroy(withChildren = true): void {
    Message.forget(this);
    super.destroy(withChildren);
  }
}

/** For a defence of three teams, of which challengers don't see one. */
export const hiddenTeam = (choice: HiddenTeam) => (): ExtraBox => new HiddenTeamBox(choice);

interface Skipping {
  isOn(): boolean;
  /** Switches skipping on or off, or tells the player why he may not. */
  toggle(): void;
}

class SkipTickBox extends sceneNode('HeroDmbl/SkipTick') implements ExtraBox {
  readonly node = this;
  readonly #skipping: Skipping;

  constructor(skipping: Skipping) {
    super();
    this.#skipping = skipping;
    Object.assign(this, BESIDE_TALISMANS);
    onTap(this.x_checkBg, () => {
      skipping.toggle();
      this.refresh();
    });
    this.refresh();
  }
  refresh(): void {
    this.x_check.visible = this.#skipping.isOn();
  }
}

/** For an attack whose fights may be skipped. */
export const skipTick = (skipping: Skipping) => (): ExtraBox => new SkipTickBox(skipping);
