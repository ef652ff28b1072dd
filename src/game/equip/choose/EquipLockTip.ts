/*
 * Asks a yes-or-no question before locking a piece; "yes" calls the service's lock, and the
 * don't-ask-again choice is read from and written to its isTip.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Question } from '../../common/Question.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';

/** Asks before a piece is locked. */
export class EquipLockTip extends Question {
  constructor(piece: EquipInfoModel) {
    // Looked up at each use, not once at construction.
    const service = () => getInstance('EquipService');
    super('DayCopy/DayCopyTip', {
      text: T.ZHUANGBEISUODING,
      yes: () => service().lock(piece),
      dontAskAgain: {
        get: () => service().isTip,
        set(isOn) {
          service().isTip = isOn;
        },
      },
    });
  }
}
registerView('EquipLockTip', EquipLockTip);
