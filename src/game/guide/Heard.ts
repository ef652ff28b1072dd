import { getStorage, setStorage } from '../../core/edition.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { checkpointKind } from '../adventure/checkpoints.ts';
import { trigger } from './GuideCMD.ts';
import type { State } from './lessons.ts';
import { isSame } from './Turns.ts';

/**
 * How far the player was when the guide last heard of him. Where the reply to a won fight gets lost, nothing else tells
 * what he has reached with it. This device keeps it, with the progress that the server then had.
 */
export class Heard {
  /** The progress that the server has. */
  saved: State = [trigger.login, 0, 0];

  get #key(): string {
    return `guideHeard${getInstance('UserDataModel').user_id}`;
  }

  note(): void {
    const [level, checkpoint] = [getInstance('UserDataModel').userLv, getInstance('AdService').level];
    setStorage(this.#key, [...this.saved, level, checkpoint].join(':'));
  }

  /**
   * The events that he has missed. On a device that is new to him there are none, and with another progress on the
   * server he has played elsewhere, where he had them.
   */
  missed(): State[] {
    const [heard] = ParseData(getStorage(this.#key));
    if (!heard) return [];
    const [type = 0, param = 0, step = 0, level = 0, checkpoint = 0] = heard;
    if (!isSame(this.saved, [type, param, step])) return [];
    const adventure = getInstance('AdService');
    const states: State[] = [];
    for (let id = checkpoint; id > 0 && id < adventure.level; id++) {
      const isFight = adventure.getCheckpointById(id)?.type === checkpointKind.fight;
      if (isFight) states.push([trigger.checkpointCleared, id, 0]);
    }
    for (let lv = level + 1; lv <= getInstance('UserDataModel').userLv; lv++) states.push([trigger.levelUp, lv, 0]);
    return states;
  }
}
