/**
 * Opens views of the second package by number, for code that cannot name them: `openView(ViewCMD.TOTEM)`. The services
 * of these views enter themselves, or one of their pop-ups, with `addViewMsg` when they are made.
 */
import { getInstance } from '../core/registry.ts';
import { BaseControl } from './BaseControl.ts';
import type { BaseSmallPanel } from './views/BaseSmallPanel.ts';

const names = [
  'ACTIVITY_LIFELONG',
  'APPLIANCEBATTLEPANEL',
  'APPLIANCEHCVIEW',
  'APPLIANCENUCLEUSVIEW',
  'APPLIANCEVIEW',
  'DBCZ',
  'DW',
  'EXCHARGESTORE',
  'GUILD_YANWU',
  'GUILD_YANWU_64',
  'GUILD_YANWU_JC',
  'HEROSUPPORTPANEL',
  'HEROSUPPORTTIPPANEL',
  'HUANGCHENGZHENGBA',
  'LIANYUCAMP',
  'LUCKBABYMACHINE',
  'MATERIALGIFT',
  'TERAMZBSBISAI',
  'TERAMZBSJINGCAI',
  'TERAMZBSSAICHENG',
  'TERAMZHENGBAISAI',
  'TOTEM',
  'TTZL',
  'WUJINSHENDIAN',
  'ZHIWEISHENDIAN',
  'ZWSDCOPY',
  'ZWSDEQUIPUPLV',
  'ZWSDHYXP',
  'ZWSDREFINE',
  'ZWSDUPLV',
] as const;

export const ViewCMD = Object.fromEntries(names.map((name, i) => [name, i + 1])) as Record<
  (typeof names)[number],
  number
>;

type Target = BaseControl | (new (data: never) => BaseSmallPanel);
const targets = new Map<number, Target>();

export function addViewMsg(viewId: number, target: Target): void {
  targets.set(viewId, target);
}

/** Opens a view, or nothing while the second package isn't there. */
export function openView(viewId: number, data?: unknown): void {
  const target = targets.get(viewId);
  if (!target) return;
  const views = getInstance('ViewControl');
  if (target instanceof BaseControl) views.addPanel(target, data as never);
  else views.addSmallPanel(new target(data as never));
}
