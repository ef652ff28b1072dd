/*
 * Lets the player choose what goes into one requirement of a step. The choices are kept by the
 * debris service, and the functions of the shards module change them. After a change a message
 * makes the cells and the total count anew, since what one slot takes is no longer free for
 * others. When the holdings change, the list itself is rebuilt.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { costItems } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { countOf, type ShardCost } from '../record/stepCosts.ts';
import {
  autoUnProp,
  type Candidate,
  candidatesFor,
  freeNum,
  type Thing,
  toggleChoice,
  UNIVERSAL,
} from '../shards/materials.ts';
import { nameOfNeed } from './HeroStarItemUi.ts';

/** Longer counts take two lines. */
const LONGEST_LINE = 7;
/**
 * A single line sits at the lower height; the upper one makes room for a second line.
 */
const COUNT_Y = { upper: 48, lower: 70 } as const;

/**
 * The final 1 is just an amount to complete the element; the cells take only icon and quality from
 * it.
 */
const elementOf = ({ id, type }: Thing): string => `${id}:${type}:1`;
const showSources = (): void => new PropParsingTools(elementOf(UNIVERSAL)).addSource();

/** A tap chooses as many of the material as fit, and the next one takes them back. */
class HeroStarCostItemUi extends sceneItem('Hero/HeroStarItem')<Candidate> {
  override dataChange({ need, thing }: Candidate): void {
    // The last candidate has no thing, hence no item, and gets the plus picture.
    const [item] = costItems(thing && elementOf(thing));
    this.x_icon.skin = item?.icon ?? 'PublicImage/img_big_add.png';
    showQualityFrame(this.x_mcBox, item?.quality ?? 0);
    // Draws the counts at once; the message comes only with the next change.
    this.recvMsg();
    onTap(this.x_icon, () => {
      if (thing) toggleChoice(need, thing);
      else showSources();
      Message.send(MsgCMD.RUSH_STAR_COST_PANEL);
    });
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RUSH_STAR_COST_PANEL);
  }
  override recvMsg(): void {
    const { need, thing } = this.data;
    const chosen = thing ? getInstance('HeroDebrisService').chosenNum({ ...thing, arrId: need.arrId }) : 0;
    // Shows chosen/free, where free includes what this slot holds already. With 10 held, 3 in
    // another slot and 2 here, it reads 2/7.
    const counts = thing ? [chosen, freeNum(thing, need.arrId)].map((it) => digitalConversion(it, true)) : [];
    // Measured after the numbers are formatted: "12/3456" has 7 characters and fits, while
    // "123/4567" has 8 and is split into "123" and "/4567".
    const isLong = counts.join('/').length > LONGEST_LINE;
    this.x_add.visible = chosen > 0;
    this.x_fntBox.y = isLong ? COUNT_Y.upper : COUNT_Y.lower;
    this.x_fntBox1.visible = isLong;
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, counts.slice(0, isLong ? 1 : 2).join('/'), FntCMD.PROP_GREEN);
    this.x_fntRunTime1.rushFntHBox(this.x_fntBox1, isLong ? `/${counts[1]}` : '', FntCMD.PROP_GREEN);
  }
}

/** The materials for one requirement of a step. The choice outlasts the pop-up. */
export class HeroStarCostUi extends smallPanel('Hero/HeroStarPanel')<ShardCost> {
  override initData(need: ShardCost): void {
    this.x_lab2.text = fillIn(T.HERO_STAR_NEEDS, [nameOfNeed(need)]);
    // The list is filled only in here, because a change of holdings can add or remove whole cells,
    // not just alter their counts.
    followHoldings(this, () => {
      EuiUtil.setListData(this.x_list, HeroStarCostItemUi, candidatesFor(need));
      this.recvMsg();
    });
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RUSH_STAR_COST_PANEL);
  }
  override recvMsg(): void {
    // Asked with the slot alone, without a thing, it gives the total over all materials in that
    // slot.
    const chosen = getInstance('HeroDebrisService').chosenNum({ arrId: this.data.arrId });
    this.x_numLab.text = `${chosen}/${countOf(this.data)}`;
    paintEnough(this.x_numLab, chosen >= countOf(this.data));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_selectBtn) this.cost();
    if (target !== this.x_autoBtn) return;
    // False means that the slot still lacks something. Whatever could be added stays chosen, so
    // the message below is sent in both cases.
    if (!autoUnProp(this.data)) TipsControl.show(T.HERO_STAR_NO_SUBSTITUTES);
    Message.send(MsgCMD.RUSH_STAR_COST_PANEL);
  }
}
registerView('HeroStarCostUi', HeroStarCostUi);
