import { getStorage, setStorage } from '../../core/edition.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { checkpointKind } from '../adventure/checkpoints.ts';
import { trigger } from './GuideCMD.ts';
import { isInFight, type State } from './lessons.ts';
import { isSame } from './Turns.ts';

/**
 * Keeps on this device which level and checkpoint the player had when the guide last moved on, and the guide's progress
 * at that time. If the reply to a won fight is lost, only this tells after the next login what he has reached with it.
 */
export class Bookmark {
  /** The guide's progress that the server keeps. */
  saved: State = [trigger.login, 0, 0];
  /** What `saved` was before the last waiting event had its turn. */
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
   * The events that the guide has missed: the levels and checkpoints since then, and before them the event whose turn
   * a dying connection never told the server. Empty on a new device, and if the server's progress is another one: then
   * the player has had his guides on another device.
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
