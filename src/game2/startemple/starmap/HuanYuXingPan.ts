/*
 * Shows the star map on view with its sites, attributes and red dots, and leads to the panels for
 * strengthening, refining and the pieces. The view keeps no data: a tab, a tap or a message
 * changes or announces something in the services, and #refresh then reads everything anew from
 * them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { starMapChanges } from './changes.ts';
import { MAPS } from './pieces.ts';
import { mapName, showDial, showStarAttributes, turnDial } from './shown.ts';

const starMap = () => getInstance2('HuanYuXingPanService');
const temple = () => getInstance2('ZiWeiShenDianService');

/** A star map with its sites. */
export class HuanYuXingPan extends sceneView('Game2/ZiWeiShenDian/HuanYuXingPan') {
  #maps: TabRow<number> | undefined;

  override init(): void {
    this.x_upLvLab.text = spaced(T.QIANGHUA);
    this.x_sxLab.text = T.TIGAOQUANTIYINGXIONGSHUXING;
    this.x_refineLab.text = spaced(T.JINGLIAN);
    turnDial(this);
    // The row of tabs is built once; a later init keeps it and just sets the chosen tab again.
    this.#maps ??= new TabRow([this.x_nBtn, this.x_zBtn, this.x_bBtn], MAPS, {
      onChange: (map) => {
        // The service has to know the new map first, because #refresh reads `hyxpIndex` from it.
        starMap().chooseMap(map);
        this.#refresh();
      },
    });
    this.#maps.chosen = starMap().hyxpIndex;
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(...starMapChanges, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // indexOf gives -1 for a target that is no site, so `site` becomes 0 and the buttons are
    // tried. The first background gives site 1.
    const site = family(this, 'x_zBg').indexOf(target as Image) + 1;
    if (site) starMap().touchEquip(site);
    else if (target === this.x_upLvBtn) openView(ViewCMD.ZWSDUPLV);
    else if (target === this.x_refineBtn) openView(ViewCMD.ZWSDREFINE);
    else if (target === this.x_tzBtn) views.addSmallPanel(makeView('ZiWeiShenDianTzSx'));
    else if (target === this.x_myBtn) views.addSmallPanel(makeView('ZiWeiShenDianPack'));
    else if (target === this.x_zhBtn) views.addSmallPanel(makeView('ZwSdConvert'));
  }

  #refresh(): void {
    const { hyxpIndex } = starMap();
    this.x_name.text = mapName(hyxpIndex);
    showDial(this, (site) => {
      const piece = starMap().getXingChenEquipBySiteId(site);
      const isRed = temple().posRed(hyxpIndex, site);
      // A site is wanting only while it is empty and red; a red site with a piece keeps just its
      // dot.
      return { words: piece?.name ?? '', isRed, isWanting: !piece && isRed };
    });
    showStarAttributes(this.x_list, starMap().sxData(hyxpIndex));
    this.x_upLvRed.visible = temple().upLvRed(hyxpIndex);
    // The map on view gets no dot on its tab, as its marks already appear on the sites and the
    // button.
    this.#maps?.showDots((map) => map !== hyxpIndex && temple().hyxpRed(map));
  }
}
registerView('HuanYuXingPan', HuanYuXingPan);
