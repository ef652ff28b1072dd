import { getStorage, setStorage } from '../../core/edition.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { checkpointKind } from '../adventure/checkpoints.ts';
import { trigger } from './GuideCMD.ts';
import { isInFight, type State } from './lessons.ts';
import { isSame } from './Turns.ts';

/**
 * How far the player was when the guide last heard of him. Where the reply to a won fight gets lost, nothing else tells
 * what he has reached with it. This device keeps it, with the progress that the server was told then.
 */
export class Heard {
  /** The progress that the server has told at the login, or was told since. */
  saved: State = [trigger.login, 0, 0];
  /** The same, before the last event had its turn. */
  beforeTurn: State | undefined;

  get #key(): string {
    return `guideHeard${getInstance('UserDataModel').user_id}`;
  }

  note(): void {
    const [level, checkpoint] = [getInstance('UserDataModel').userLv, getInstance('AdService').level];
    const noted = [[...this.saved, level, checkpoint], this.beforeTurn ?? []];
    setStorage(this.#key, noted.map((it) => it.join(':')).join('#'));
  }

  /**
   * The events that he has missed, after the one whose turn the server never heard of, as on a dying line. On a device
   * that is new to him there are none, and with another progress on the server he has played elsewhere, where he had them.
   */
  missed(): State[] {
    const [heard, beforeTurn] = ParseData(getStorage(this.#key));
    if (!heard) return [];
    const [type = 0, param = 0, step = 0, level = 0, checkpoint = 0] = heard;
    const told: State = [type, param, step];
    const isTold = isSame(this.saved, told);
    if (!isTold && this.saved.join() !== beforeTurn?.join()) return [];
    const adventure = getInstance('AdService');
    const states: State[] = isTold || isInFight(type) ? [] : [told];
    for (let id = checkpoint; id > 0 && id < adventure.level; id++) {
      const isFight = adventure.getCheckpointById(id)?.type === checkpointKind.fight;
      if (isFight) states.push([trigger.checkpointCleared, id, 0]);
    }
    for (let lv = level + 1; lv <= getInstance('UserDataModel').userLv; lv++) states.push([trigger.levelUp, lv, 0]);
    return states;
  }
}
