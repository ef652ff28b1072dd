import { getStorage, setStorage } from '../../core/edition.ts';
import { getInstance } from '../../core/registry.ts';
import { numberSetting } from '../../core/settings.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

/** The switches, in the order in which the device stores them, with the settings that name the layers for them. */
const unlocks = {
  /** Chests and turntables. */
  claims: 'palace_trans_award_level',
  challenges: 'palace_trans_war_level',
  /** Buffs, elixirs and runes. */
  picksUp: '',
  skipsFights: 'palace_skip_war_level',
} as const;
export type AutoName = keyof typeof unlocks;
const names = Object.keys(unlocks) as AutoName[];

/** What the dungeon does by itself, as the player has switched it on. */
export class AutoSettings {
  #isOn: ReadonlySet<AutoName> = new Set();

  /** Reads the switches from the device. They are stored by player, so this has to wait for the login. */
  load(): void {
    const stored = getStorage(this.#key).split(':');
    this.#isOn = new Set(names.filter((_, i) => stored[i] === '1'));
  }
  get #key(): string {
    return `AsgardIndianaAuto${getInstance('UserDataModel').user_id}`;
  }

  isOn(name: AutoName): boolean {
    return this.#isOn.has(name);
  }
  /** Turns a switch on or off. Some can't be turned on below a certain layer. */
  toggle(name: AutoName, layer: number): void {
    const needed = unlocks[name] ? numberSetting(unlocks[name]) : 0;
    if (!this.isOn(name) && layer < needed) {
      TipsControl.show(T.ASGARD_41 + needed + T.ASGARD_44);
      return;
    }
    this.#isOn = new Set(names.filter((it) => this.isOn(it) !== (it === name)));
    setStorage(this.#key, names.map((it) => Number(this.isOn(it))).join(':'));
  }
}
