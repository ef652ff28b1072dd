import { getStorage, setStorage } from '../../../core/edition.ts';
import { playerData } from '../../../core/playerData.ts';
import { getUseIdAndService } from '../../social/chat/history.ts';

const KEY = 'bountySet';
const AT_FIRST = [3, 4, 5, 6];
const NONE = '0';

/** Quick accept starts a mission at a single tap, and after a refresh all those of the chosen qualities. */
export class QuickAccept {
  readonly #state = playerData(() => ({ isKuaiSu: false, bountySet: AT_FIRST as readonly number[] }));

  /** Whether quick accept is on. It ends with the next login. */
  get isKuaiSu(): boolean {
    return this.#state.isKuaiSu;
  }
  set isKuaiSu(isOn: boolean) {
    this.#state.isKuaiSu = isOn;
  }

  /** The qualities, in the order in which the player has ticked them. */
  get bountySet(): readonly number[] {
    return this.#state.bountySet;
  }
  addBountySet(quality: number): void {
    const { bountySet } = this;
    const others = bountySet.filter((it) => it !== quality);
    this.#state.bountySet = others.length < bountySet.length ? others : [...bountySet, quality];
  }
  saveBountySet(): void {
    setStorage(getUseIdAndService() + KEY, this.bountySet.join('#') || NONE);
  }
  load(): void {
    const stored = getStorage(getUseIdAndService() + KEY);
    this.#state.isKuaiSu = false;
    this.#state.bountySet = stored ? (stored === NONE ? [] : stored.split('#').map(Number)) : AT_FIRST;
  }
}
