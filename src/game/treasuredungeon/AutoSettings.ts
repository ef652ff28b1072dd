import { getStorage, setStorage } from '../../core/edition.ts';
import { getInstance } from '../../core/registry.ts';
import { numberSetting } from '../../core/settings.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

/** In the order in which this device keeps them, with the setting that tells from which layer on they can be used. */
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

/** What the player has the dungeon do by itself. */
export class AutoSettings {
  #isOn: ReadonlySet<AutoName> = new Set();

  /** Once it is known who plays. */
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
  /** Below a certain layer some can't be switched on. */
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
