/*
 * Fills the pop-ups that describe a child and its talents. TipZiNvUI builds its own model from a
 * child's id, either new or at its best depending on the chosen tab, and hands it to showTalent().
 * That shows a single talent and, on a tap, passes the same model on to ZiNvTalentTips, which
 * lists all talents and colours them by whether the model's star has reached them.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { TabRow } from '../../common/choice.ts';
import { powerWords } from '../../common/powerWords.ts';
import { showStars } from '../../common/stars.ts';
import { attributeLines, bonusColour } from '../attributes.ts';
import { levelsOf, SHOWN_POWER, starsOf, type TalentRow, talentsOf } from './tables.ts';
import { ZiNvInfoModule } from './ZiNvInfoModule.ts';

interface TalentNodes {
  ground: Node;
  icon: Image;
  name: Label;
  text: Label;
}

/** A child's talent at a star; a tap lists all of them. */
export function showTalent(nodes: TalentNodes, child: ZiNvInfoModule, star = child.star): void {
  const talent = child.getTalent(star);
  // The row is matched by reference, so getTalent() has to return the very object that talentsOf()
  // finds in the table. Without a match need stays 0, and a locked talent would appear without its
  // star.
  const need = talentsOf(child.config).find((it) => it.talent === talent)?.star ?? 0;
  nodes.icon.skin = talent?.icon ?? '';
  // A child at star 2 shown with a talent for star 4 gets the note for star 4 after the name. Once
  // need is reached there is no note, and trim() drops the space left behind.
  nodes.name.text = `${talent?.name ?? ''} ${need > child.star ? fillIn(T.ZINV_TALENT_AT, [need]) : ''}`.trim();
  nodes.text.text = extractText(talent?.intro);
  const open = () => getInstance('ViewControl').addSmallPanel(makeView('ZiNvTalentTips', child));
  onTap(nodes.ground, talent ? open : undefined);
}

class TalentLine extends sceneItem('ZiNv/ZiNvTalentLine')<{ star: number; talent: TalentRow; isUnlocked: boolean }> {
  override dataChange({ star, talent, isUnlocked }: this['data']): void {
    // A talent with star 0 is there from the start, so it names no condition.
    this.x_need.text = star ? fillIn(T.ZINV_TALENT_AT, [star]) : '';
    this.x_name.text = talent.name;
    this.x_text.text = extractText(talent.intro);
    const colour = bonusColour(isUnlocked);
    for (const label of [this.x_need, this.x_name, this.x_text]) label.color = colour;
  }
}

/** All talents of a child, and which of them its stars have unlocked. */
export class ZiNvTalentTips extends smallPanel('ZiNv/ZiNvTalentTips')<ZiNvInfoModule> {
  override initData(child: ZiNvInfoModule): void {
    // Reaching the star is enough: at star 3, talents for 0 and 3 are unlocked and one for 4 is
    // not.
    const lines = talentsOf(child.config).map((it) => ({ ...it, isUnlocked: it.star <= child.star }));
    this.x_icon.skin = lines[0]?.talent.icon ?? '';
    this.x_name.text = lines[0]?.talent.name ?? '';
    EuiUtil.setListData(this.x_group, TalentLine, lines);
  }
}
registerView('ZiNvTalentTips', ZiNvTalentTips);

/** A child as it is when new, and with the highest level and star. Its data is the child's id. */
export class TipZiNvUI extends smallPanel('ZiNv/TipZiNv')<number> {
  /**
   * The tab values are the flag itself: false stands for the new child, true for the best one.
   */
  readonly #isMax = new TabRow(family(this, 'x_tab'), [false, true], { onChange: () => this.#show() });

  override initData(): void {
    // The figure is added here and not in #show(), which runs again at a change of tab and would
    // add another one each time.
    const image = this.#show().config?.image;
    if (image) this.x_box.addChild(DBManager.createDragonByName(image)).play(DBCMD.STAND);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn1) return;
    const sources = makeView('PackSourceUI', { id: this.data, type: itemType.child });
    this.cost();
    getInstance('ViewControl').addSmallPanel(sources);
  }

  #child(): ZiNvInfoModule {
    // The best child needs this model too, because its quality picks the chains that give the
    // highest level and star.
    const fresh = new ZiNvInfoModule({ childrenId: this.data });
    if (!this.#isMax.chosen) return fresh;
    const best = { childrenLv: levelsOf(fresh.quality).maxLv, childrenStar: starsOf(fresh.quality).maxLv };
    return new ZiNvInfoModule({ childrenId: this.data, ...best });
  }
  #show(): ZiNvInfoModule {
    const child = this.#child();
    this.x_name.text = `${child.name} ${child.lv}${T.JI}`;
    this.x_name.color = Contents.nameColour(child.quality);
    // A power of 1200 goes into the words as 6000.
    this.x_power.text = powerWords(child.power * SHOWN_POWER);
    showStars(this.x_stars, child.star);
    showChanges(this.x_attList, attributeLines(child));
    showTalent(this.talent, child);
    return child;
  }
}
registerView('TipZiNvUI', TipZiNvUI);
