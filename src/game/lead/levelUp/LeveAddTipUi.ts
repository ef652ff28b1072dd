/*
 * Shows a pop-up for one or more gained levels: the old and new level, the awards, and a feature
 * that has opened or will open. The data comes ready made as a `Rise`, whose awards cover the
 * levels in between, so nothing is credited here. `initData` fills the boxes, fades them in one
 * after another and starts the effects.
 */
import { ParseData1 } from '../../../core/parse.ts';
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { type Feature, lockOf } from '../../city/OpenService.ts';
import type { LevelRow } from '../../player/UserLvConfig.ts';

const OPTIONS = { isName: false, isPlay: false, isBackImg: false };

/** The row of the new level, and the level before. `award` has the awards of all levels in between, too. */
type Rise = LevelRow & { readonly from: number };

/** The feature that the level's row names, or else the next announced one that opens above the level `from`. */
function featureToShow({ from, open }: Rise): Feature | undefined {
  // `filter` makes a new array, so sorting it leaves the table's order alone. After a rise from 8
  // to 12, a feature of level 10 still counts as ahead, since `from` is compared and not the new
  // level. A named type that the table lacks also leads to this choice.
  const features = Table.getAll('systemOpenConfig');
  const [named] = ParseData1(open);
  const ahead = features.filter((it) => it.isShow === 1 && it.lv > from).sort((a, b) => a.lv - b.lv);
  return (named ? features.find(({ type }) => type === named) : undefined) ?? ahead[0];
}

/** The pop-up for a new level, with its award and the next feature. */
export class LeveAddTipUi extends smallPanel('LeveAddTip/LeveAddTipUi', OPTIONS)<Rise> {
  override initData(row: Rise): void {
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, row.from, FntCMD.POWER);
    this.x_fntRunTime1.rushFntHBox(this.x_fntBox1, row.lv, FntCMD.POWER);
    // Several levels can award the same thing, so equal things are merged into one sum.
    this.x_list.show(row.award, { merge: true });
    this.#showFeature(row);
    // The boxes start to appear at 0, 120 and 240, so the fades of 200 overlap.
    for (const [i, box] of [this.x_box1, this.x_box2, this.x_box3].entries()) {
      box.alpha = 0;
      TweenManager.get(box)
        .wait(i * 120)
        .to({ alpha: 1 }, 200);
    }
    celebrate(this, this.x_bgImg, { x: DESIGN.width / 2, y: this.x_bgImg.y });
    Sound.playEffect(Sound.GET_AWARD);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.maskImg || target === this.x_back) this.cost();
  }

  #showFeature(row: Rise): void {
    const feature = featureToShow(row);
    if (!feature) {
      this.x_box3.visible = false;
      // The hidden box would leave a gap, so its height is cut out of the panel.
      cutOut(this, this.x_box3.y + this.x_box3.height, this.x_box3.height);
      return;
    }
    const lock = lockOf(feature);
    this.x_txLab2.text = lock ? T.LEVEL_UP_COMING : T.LEVEL_UP_OPENED;
    this.x_icon.skin = feature.icon;
    this.x_txLab3.text = feature.name;
    // A level that is still too low is named first. If the level is reached but something else
    // locks the feature, the lock's own text tells what. An open feature gets no text.
    this.x_txLab4.text = feature.lv > row.lv ? fillIn(T.LEVEL_UP_OPENS_AT, [feature.lv]) : (lock?.text ?? '');
    this.x_txLab5.text = feature.intro;
  }
}
registerView('LeveAddTipUi', LeveAddTipUi);
