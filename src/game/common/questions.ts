/** The yes-or-no pop-ups that features open by name. Each has a scene of its own, so one may stand over another. */
import { registerView } from '../../core/registry.ts';
import { Question } from './Question.ts';

type Callback = (() => void) | undefined;

/** A callback runs only when its owner is given too. */
const bound = (call: Callback, owner: object | undefined): Callback => (owner ? call?.bind(owner) : undefined);

/** With `isQuXiaoCall`, every way of closing it runs `quXiaoCallBack`, also a yes. */
export class BountyTipUI extends Question {
  constructor(
    callBack: Callback,
    thisObj: object | undefined,
    txt: string,
    isQuXiaoCall = false,
    quXiaoCallBack?: Callback,
  ) {
    const closed = isQuXiaoCall ? bound(quXiaoCallBack, thisObj) : undefined;
    super('Bounty/BountyTip', { text: txt, yes: bound(callBack, thisObj), closed });
  }
}
registerView('BountyTipUI', BountyTipUI);

/** Only its buttons close it. */
export class TowerMopUpTipUI extends Question {
  constructor(callBack: Callback, thisObj: object | undefined, txt: string) {
    super('Tower/TowerMopUpTip', { text: txt, yes: bound(callBack, thisObj) }, { isName: false, isBackImg: false });
  }
}
registerView('TowerMopUpTipUI', TowerMopUpTipUI);

export class ArenaTipPanel extends Question {
  constructor({ title, content, yes }: { title: string; content: string; yes?: Callback }) {
    super('Arena/ArenaTipPanel', { title, text: content, yes });
  }
}
registerView('ArenaTipPanel', ArenaTipPanel);

interface Confirmation {
  title: string;
  msg: string;
  callBack?(...param: readonly unknown[]): void;
  thisObj?: object;
  /** The arguments of `callBack`. */
  param?: readonly unknown[];
}

export class XianJieMiZongTips extends Question {
  constructor({ title, msg, callBack, thisObj, param = [] }: Confirmation) {
    const yes = thisObj && (() => callBack?.call(thisObj, ...param));
    super('Guild/GuildBoss/GuildBossChallengingTip', { title, text: msg, yes });
  }
}
registerView('XianJieMiZongTips', XianJieMiZongTips);
