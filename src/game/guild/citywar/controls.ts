import { getInstance, register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { isMember } from '../hall/membership.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    DefenseWorldControl: DefenseWorldControl;
    DefenseControl: DefenseControl;
  }
}

const FEATURE = 47;

/** The map of all states. */
export class DefenseWorldControl extends BaseControl {
  constructor() {
    super('DefenseWorldUi', FEATURE);
  }
  override isCanOpen(isTip?: boolean, isShow?: boolean): boolean {
    if (!super.isCanOpen(isTip, isShow)) return false;
    if (!isMember() && isTip) TipsControl.show(T.BANGPAI0);
    return isMember();
  }
  override redHandler(): boolean {
    return getInstance('DefenseService').allRed();
  }
}
register('DefenseWorldControl', DefenseWorldControl);

/** The map of the chosen state. */
export class DefenseControl extends BaseControl {
  constructor() {
    super('DefenseUi', FEATURE);
  }
}
register('DefenseControl', DefenseControl);
