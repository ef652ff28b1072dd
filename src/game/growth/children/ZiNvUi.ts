/*
 * Draws the children's screen: a gallery of all children and, for an owned one, its pages of
 * level, stars and equipment. The gallery asks the service for its entries and calls #show with
 * the selected child and page. Taps go to the service, whose replies come back as messages;
 * recvMsg then refreshes the gallery, and that redraws the page too. The view keeps no data of the
 * children itself, and the selection belongs to the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { TabRow } from '../../common/choice.ts';
import { costWords, showCosts } from '../../common/cost.ts';
import { fragmentNeed } from '../../common/fragments.ts';
import type { GalleryEntry } from '../../common/gallery/entry.ts';
import { Gallery } from '../../common/gallery/Gallery.ts';
import { askLevels } from '../../common/LevelCount.ts';
import { ask } from '../../common/Question.ts';
import { showStars } from '../../common/stars.ts';
import { attributeLines } from '../attributes.ts';
import { CHILDREN_FEATURE, type ChildRow, levelsOf, SHOWN_POWER, TO_CHILD_SUMMON } from './tables.ts';
import { showTalent } from './tips.ts';
import { ZiNvInfoModule } from './ZiNvInfoModule.ts';

/** The guide's step after which the player owns the child that he looks at. */
const GUIDE_OWNED = 2;

const children = () => getInstance('ZiNvService');

/**
 * `owned` stays undefined for a child that the player lacks. The red dot then means that it can be
 * composed; for an owned child it means that something on it can be raised or equipped.
 */
function entryOf({ id, name, quality, icon, image }: ChildRow): GalleryEntry {
  const child = children().getZiNvById(id);
  const isUsed = children().isDeployed(id);
  return {
    id,
    name,
    quality,
    icon,
    figure: image,
    ways: [TO_CHILD_SUMMON],
    owned: child && { lv: child.lv, stars: child.star, power: child.power * SHOWN_POWER, isUsed },
    fragments: {
      held: children().getDebrisById(id)?.num ?? 0,
      need: fragmentNeed(Table.get('childrenDebrisConfig', id)),
    },
    isRed: child ? children().OneRed(child) : children().compoundRed(id),
  };
}

function feedMany(child: ZiNvInfoModule): void {
  if (!child.isUpLv(true)) return;
  // The rows start at the present level, and the chosen count goes out as `num` of a single
  // request.
  const rows = levelsOf(child.quality).from(child.lv);
  askLevels({ title: T.YIJIANWEIYANG, rows, raise: (levels) => children().upgrade(child, levels) });
}

function askRebirth(child: ZiNvInfoModule): void {
  // Without a price the player has already been told why, so no question follows.
  const price = children().checkRemake(child);
  if (price)
    ask({ text: fillIn(T.ZINV_REBIRTH, [costWords(price.cost), child.name]), yes: () => children().remake(child) });
}

/** All children, and the level, stars and equipment of the selected one. */
export class ZiNvUi extends sceneView('ZiNv/ZiNv') {
  /**
   * The tab names are also names of methods of ZiNvInfoModule: #showPages calls them for the dots.
   * Renaming one there means renaming it here. The arrow may read #gallery, which is set later,
   * because it runs only when a tab changes.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['isUpLv', 'isStar'] as const, {
    onChange: () => this.#gallery.refresh(true),
  });
  readonly #gallery: Gallery = new Gallery(this.gallery, {
    entries: () => children().getAllZiNv().map(entryOf),
    selection: children().selection,
    onChange: ({ id }, page) => this.#show(id, page === 'overview'),
    // compose() returns without a word when fragments are missing, so the tip is given here.
    // SILENT leaves out the pop-up; recvMsg plays the entrance on ZINV_COM.
    unlock(id) {
      if (children().compoundRed(id)) children().compose(id, SILENT);
      else TipsControl.show(T.SUIPIANBUZU);
    },
  });

  override init(): void {
    // This button asks for a number of levels, while x_lvbtn below raises one level per tap.
    this.x_okBtn.label = T.YIJIANWEIYANG;
    this.x_lvbtn.label = T.ZINV_FEED;
    this.x_starBtn.label = T.SHENGXING;
    this.#gallery.refresh();
  }
  override addViewHandler(): void {
    const own = [
      MsgCMD.ZINV_MSG,
      MsgCMD.ZINV_UP,
      MsgCMD.ZINV_COM,
      MsgCMD.ZINV_GOBATTLE,
      MsgCMD.ZINVEUIP_DRESS,
      MsgCMD.ZINVEUIP_UNDRESS,
    ];
    // The last two tell of a changed stock: the costs on the open page show what the player holds,
    // as in 60/27.
    this.addMessage(...own, MsgCMD.PACK_UPDATA, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // ZINV_MSG comes after a loaded line-up or a rebirth, ZINV_GOBATTLE after a saved line-up;
    // these two pass false, the rest true, as a change of tab does.
    this.#gallery.refresh(cmd !== MsgCMD.ZINV_MSG && cmd !== MsgCMD.ZINV_GOBATTLE);
    if (cmd === MsgCMD.ZINV_COM) this.#gallery.playEntrance();
  }

  override touchTapHandler({ target }: Touch): void {
    // `child` is undefined while the selected one isn't owned. The line-up and the tip work even
    // then; the raising buttons below need the child.
    const { selected: child, selection } = children();
    const views = getInstance('ViewControl');
    if (target === this.x_dressBtn) views.addSmallPanel(makeView('ZiNvBattleUi'));
    else if (target === this.x_tipImg) views.addSmallPanel(makeView('TipZiNvUI', selection.sel_id));
    if (!child) return;
    if (target === this.x_lvbtn) children().upgrade(child);
    else if (target === this.x_okBtn) feedMany(child);
    else if (target === this.x_starBtn) children().risingStar(child);
    else if (target === this.x_reImg) askRebirth(child);
  }

  #show(childrenId: number, isOverview: boolean): void {
    const child = children().getZiNvById(childrenId);
    // The box of pages shows only for an owned child outside the overview.
    this.x_ziNvBox.visible = child !== undefined && !isOverview;
    this.x_dressBtn.visible = children().ziNvArr.length > 0;
    // A child that isn't owned is built from its id alone, just to be shown; it never enters the
    // bag. This case comes first, so the preview is drawn on either page.
    if (!child) this.#showPreview(new ZiNvInfoModule({ childrenId }));
    else if (isOverview) getInstance('PlotGuideService').changeSpeed(GUIDE_OWNED);
    else this.#showPages(child);
  }
  #showPreview(child: ZiNvInfoModule): void {
    showChanges(this.x_baseList, attributeLines(child));
    showTalent(this.firstTalent, child);
  }
  #showPages(child: ZiNvInfoModule): void {
    this.x_infoBox.visible = this.#tabs.chosen === 'isUpLv';
    this.x_starBox.visible = this.#tabs.chosen === 'isStar';
    // For the tab 'isUpLv' this calls child.isUpLv(), for 'isStar' child.isStar().
    this.#tabs.showDots((canRaise) => child[canRaise]());
    this.#showLevel(child);
    this.#showStar(child);
    getInstance('PublicGame2Fun').refreshZiNvEquipOne(this.x_equipBox, child);
  }
  #showLevel(child: ZiNvInfoModule): void {
    // Without a cost there is no next level: `next` is null, the button for many levels disappears
    // and the one for a single level turns grey.
    const cost = child.getLvByExp();
    const next = cost ? child.attributesAfter({ levels: 1 }) : null;
    this.x_lvLab.text = `${T.DENGJI}: ${child.lv}/${levelsOf(child.quality).maxLv}`;
    showChanges(this.x_lvList, attributeLines(child.attributesAfter(), next));
    showTalent(this.talent, child);
    showCosts(this.levelCosts, cost);
    this.x_okBtn.visible = next !== null;
    paintButton(this.x_lvbtn, next ? 'yellow' : 'grey');
    this.x_lvRed.visible = child.isUpLv();
  }
  #showStar(child: ZiNvInfoModule): void {
    // `starHint` is the text of what is still lacking, such as a level that must be reached first.
    // It turns the button grey although the next star has a cost and its gains are shown.
    const { starCost, starHint, star } = child;
    const next = starCost ? child.attributesAfter({ stars: 1 }) : null;
    showStars(this.x_starNow, star);
    // Drawn for star + 1 in any case; the next line hides it when no further star exists.
    showStars(this.x_starNext, star + 1);
    this.x_starArrow.visible = this.x_starNext.visible = next !== null;
    showChanges(this.x_starList, attributeLines(child.attributesAfter(), next));
    showTalent(this.starTalent, child, star + 1);
    showCosts(this.starCosts, starCost);
    this.x_starNeed.text = starHint;
    paintButton(this.x_starBtn, next && !starHint ? 'yellow' : 'grey');
    this.x_starRed.visible = child.isStar();
  }
}
registerView('ZiNvUi', ZiNvUi);

export class ZiNvControl extends BaseControl<ZiNvUi> {
  constructor() {
    // The view is found by the name under which it is registered above.
    super('ZiNvUi', CHILDREN_FEATURE);
  }
  override redHandler(): boolean {
    return children().allRed();
  }
}
register('ZiNvControl', ZiNvControl);
