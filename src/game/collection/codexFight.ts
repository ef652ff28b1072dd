/** Demonstrations of a hero and of a recommended line-up. */
import { playerData } from '../../core/playerData.ts';
import { getInstance } from '../../core/registry.ts';
import type { BaseControl } from '../../ui/BaseControl.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

/**
 * The windows that were left, in the order of their return, each with the data its view had.
 */
const state = playerData(() => ({ left: [] as { window: BaseControl; data: unknown }[] }));

/** Leaves all windows for a demonstration. Afterwards the player is back in them. */
export function demonstrate(team: string, enemies: string, fightType: number): void {
  const panels = getInstance('PanelControl');
  // The selected window goes last, so it is also the last to be reopened.
  const windows = panels.selectControl ? [...panels.controls, panels.selectControl] : panels.controls;
  // Has to happen before `removeAll`, while the views still hold their data. The mapped list is a
  // new one, so emptying the panels doesn't touch it.
  state.left = windows.map((window) => ({ window, data: window.view?.data }));
  getInstance('ViewControl').removeSmallPanel();
  panels.removeAll();
  getInstance('FightControl').demonstration(team, enemies, fightType);
}
function backToWindows(): void {
  // The stored data goes back in with each window; a codex board gets its class this way.
  for (const { window, data } of state.left) getInstance('ViewControl').addPanel(window, data as never);
}

const backdrop = () => 'map2.jpg';
enterFightType(FightCMD.ATLAS, { backdrop, wayBack: backToWindows });
enterFightType(FightCMD.RECOMMEND_BATTLE, {
  backdrop,
  wayBack() {
    // The windows come first, so that the guide is opened after them.
    backToWindows();
    getInstance('GongLueService').setBtnRecommend();
    getInstance('GongLueService').showXsgl();
  },
});
