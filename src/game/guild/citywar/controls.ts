import { getInstance, register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { isMember } from '../hall/membership.ts';

const FEATURE = 47;

/** A map of the war, which only members of a guild can open. */
class WarControl extends BaseControl {
  constructor(view: 'DefenseWorldUi' | 'DefenseUi') {
    super(view, FEATURE);
  }
  override isCanOpen(isTip?: boolean, isShow?: boolean): boolean {
    if (!super.isCanOpen(isTip, isShow)) return false;
    if (!isMember() && isTip) TipsControl.show(T.BANGPAI0);
    return isMember();
  }
}

/** The map of all states. */
export class DefenseWorldControl extends WarControl {
  constructor() {
    super('DefenseWorldUi');
  }
  override redHandler(): boolean {
    return getInstance('DefenseService').allRed();
  }
}
register('DefenseWorldControl', DefenseWorldControl);

/** The map of the chosen state. */
export class DefenseControl extends WarControl {
  constructor() {
    super('DefenseUi');
  }
}
register('DefenseControl', DefenseControl);
