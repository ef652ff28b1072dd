import { playerData } from '../../core/playerData.ts';
import { getInstance, register, registerView } from '../../core/registry.ts';
import { TxtContents } from '../../core/texts.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { showTabs } from '../common/tabList.ts';
import { BoardPlace } from './board/BoardPlace.ts';
import { wideLook } from './board/looks.ts';
import { lineupOf } from './mode.ts';
import { mainLineup } from './modes/owned.ts';
import { TIP } from './tips.ts';

/** The defences in the order of their tabs, each with the id that unlocks its contest. */
const DEFENCES = [
  [HeroDmblCMD.ARENA, 2],
  [HeroDmblCMD.KFARENA, 54],
  [HeroDmblCMD.ZHENGBASAI, 35],
  [HeroDmblCMD.GUANZHIZD, 64],
  [HeroDmblCMD.WUBEIMIJING, 6],
  [HeroDmblCMD.PAIWEILS, 28],
  [HeroDmblCMD.WANGZUOZZ, 53],
  [HeroDmblCMD.WANGZUODFS, 73],
] as const;

/** Remembers the tab, so that the screen opens where the player has left it. */
export class HeroDefendLineupControl extends BaseControl<HeroDefendLineupView> {
  readonly #state = playerData((): { slectId: number } => ({ slectId: HeroDmblCMD.MAOXIAN }));

  constructor() {
    super('HeroDefendLineupView');
  }

  /** The keys of the main line-up and of every defence whose contest is open. */
  getTabs(): number[] {
    const open = DEFENCES.filter(
      ([key, openId]) => lineupOf(key) && getInstance('OpenService').isCanOpen(openId, false),
    );
    return [HeroDmblCMD.MAOXIAN, ...open.map(([key]) => key)];
  }
  getSelectId(): number {
    return this.getTabs().includes(this.#state.slectId) ? this.#state.slectId : HeroDmblCMD.MAOXIAN;
  }
  setSelectId(key: number): void {
    this.#state.slectId = key;
  }
}
register('HeroDefendLineupControl', HeroDefendLineupControl);

/** All line-ups that other players fight against, a tab for each. The tabs take the place of the bottom bar. */
export class HeroDefendLineupView extends sceneView('HeroDmbl/HeroDefendLineupView') {
  readonly #place = new BoardPlace(this, wideLook);

  override init(): void {
    getInstance('ViewControl').setNavatBarVis(true, false);
    this.#rushLineupMsg();
  }
  override removeViewHandler(): void {
    this.#place.close();
    const views = getInstance('ViewControl');
    if (views.viewType !== BATTLE) views.setNavatBarVis(true);
  }

  #rushLineupMsg(): void {
    const control = getInstance('HeroDefendLineupControl');
    const open = control.getSelectId();
    const words = (key: number) => TxtContents.HERODMBLBTNNAME[key] ?? '';
    // Here saving is all: no fight follows, and the screen stays.
    const { afterSave: _, saveLabel: __, ...mode } = lineupOf(open) ?? mainLineup;
    this.#place.open({ ...mode, title: () => words(open), savedTip: TIP.defenceSaved });
    const onChange = (key: number) => {
      control.setSelectId(key);
      this.#rushLineupMsg();
    };
    showTabs(this.x_bottomList, control.getTabs(), { open, words, onChange });
  }
}
registerView('HeroDefendLineupView', HeroDefendLineupView);
