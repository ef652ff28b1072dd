import { getInstance, registerView } from '../../core/registry.ts';
import type { Touch } from '../../engine/Node.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { trigger } from '../guide/GuideCMD.ts';

const STORY_BEGINS = 12;

/** Greets those who come for the first time. The story begins with its button, so nothing else closes it. */
export class NewUserUi1 extends smallPanel('User/NewUser1', { isBackImg: false }) {
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.btn) return;
    this.cost();
    const users = getInstance('UserService');
    if (users.userData) users.userData.isNew = 0;
    users.isAddMainView = true;
    getInstance('PlotGuideService').changeTrigger(trigger.login);
    this.destroy();
    getSDK().sourceReport(STORY_BEGINS);
  }
}
registerView('NewUserUi1', NewUserUi1);
