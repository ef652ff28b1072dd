import { Message } from '../core/Message.ts';
import { renewPlayerData } from '../core/playerData.ts';
import { getGameObj, getInstance, instanceArr } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { Node } from '../engine/Node.ts';
import { timer } from '../engine/timer.ts';
import { BaseControl } from '../ui/BaseControl.ts';

/** Instances that stay when another player comes. All controls do, too, and channels, whose names begin with "SDK". */
const lasting = new Set([
  'TweenManager',
  'TipsControl',
  'LogInService',
  'SelectServiceService',
  'ChaoJiShangChengService1',
  'PublicGame2Fun',
  'ViewControl',
  'PanelControl',
  'GuideController',
  'NavatDebugUi',
  'AdManager',
]);
const lasts = (name: string, instance: object): boolean =>
  instance instanceof BaseControl || lasting.has(name) || name.startsWith('SDK');

/** Called before another player logs in. Closes the old player's windows and forgets all that is known of him. */
export function forgetPlayer(): void {
  SocketControl.forgetPlayer();
  getGameObj('ViewControl')?.leave();
  for (const [name, instance] of instanceArr) {
    if (instance instanceof BaseControl) instance.playerLeft();
    if (lasts(name, instance)) continue;
    instanceArr.delete(name);
    silence(instance);
  }
  renewPlayerData();
  TimeUtil.forgetServer();
  getInstance('UserService').addAllPackListener();
}

/** Ends all listeners, timers and events of an instance that is forgotten. */
export function silence(instance: object): void {
  for (const [command, { thisObj }] of SocketControl.addListenerInfo) {
    if (thisObj === instance) SocketControl.addListenerInfo.delete(command);
  }
  for (const list of [TimeUtil.timerArray, TimeUtil.zeroPointArr, TimeUtil.upDateArr]) list.delete(instance);
  timer.clearAll(instance);
  Message.forget(instance);
  getGameObj('PublicGame2Fun')?.forget(instance);
  if (instance instanceof Node) instance.destroy();
}
