/*
 * Shows the compound screen, the panel that upgrades a part on a machine, and the panel in which
 * materials are chosen. The first two draw the same plate through showCompound and open the third
 * by a tap on the material icon. All of them work on the one choice that the service holds, so
 * nothing is passed back: the choosing panel changes it, and on closing sends a message upon which
 * the view below draws itself anew.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Touch } from '../../../engine/Node.ts';
import { type CostRowNodes, showCosts } from '../../../game/common/cost.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ApplianceNuHCItemBaseItem } from '../../cells.ts';
import { ChoiceCell } from '../choiceCell.ts';
import { type PartRow, TO_RESEARCH } from '../parts.ts';
import type { WornPart } from './ApplianceNuHCService.ts';

const NO_PART = 'PublicImage/img_quality_00.png';

const compound = () => getInstance2('ApplianceNuHCService');
const machines = () => getInstance2('ApplianceService');
const views = () => getInstance('ViewControl');

/**
 * The nodes that showCompound fills. The screen and the upgrade panel both have them under these
 * names, so each passes itself.
 */
interface CompoundNodes {
  compound: {
    materialIcon: Image;
    add: Image;
    countBox: HBox;
    count: BitmapFontUi;
    materialName: Label;
    targetIcon: Image;
    targetName: Label;
    button: Button;
  };
  costs: CostRowNodes;
}

/** Fills a `compoundPlate`: the part that is made, and the materials for it. `worn` may be one of them. */
function showCompound({ compound: nodes, costs }: CompoundNodes, target: number, worn?: WornPart): void {
  const recipe = compound().recipeOf(target);
  const made = Table.get('applianceEquipConfig', target);
  // Without a recipe or a row, as when 0 is selected, the plate keeps what it showed before.
  if (!recipe || !made) return;
  const { choice } = compound();
  // The worn part is already taken off here, so the number on the plate speaks of spare parts
  // only.
  const needed = compound().getNeeded(recipe, worn);
  const [first] = choice.parts;
  // The icon stands for the worn part if there is one, otherwise for the first kind chosen. With
  // neither, the plus sign shows.
  const material = Table.get('applianceEquipConfig', worn?.partId ?? first?.[0].id ?? 0);
  nodes.materialIcon.skin = material?.icon ?? NO_PART;
  nodes.add.visible = !material;
  nodes.materialName.text = material?.name ?? T.SELECT_TITLE;
  // Capped, because a choice can hold more than is needed: 4 chosen of 3 reads 3/3.
  nodes.count.rushFntHBox(nodes.countBox, `${Math.min(choice.total, needed)}/${needed}`, FntCMD.PROP_WHITE);
  nodes.targetIcon.skin = made.icon;
  nodes.targetName.text = made.name;
  nodes.targetName.color = Contents.nameColour(made.quality);
  nodes.button.label = worn ? T.APPLIANCE_UPGRADE : T.APPLIANCE_COMPOUND;
  showCosts(costs, recipe.cost);
  // Without further materials it says that it is free.
  costs.line1.visible = true;
  // needNum goes along ready-made, because the choosing panel knows nothing of the worn part.
  const offer = { quality: recipe.quality, needNum: needed };
  // The handlers hold the target and the worn part of this call, so the plate must be filled again
  // whenever either changes.
  onTap(nodes.materialIcon, () => views().addSmallPanel(makeView('ApplianceNuComSelPanel', offer)));
  onTap(nodes.targetIcon, () => views().addSmallPanel(makeView('ApplianceNuTips', { partId: target })));
  onTap(nodes.button, () => compound().equipCompound(target, worn));
}

/** A part that can be made. */
class ApplianceNuHCItem extends ApplianceNuHCItemBaseItem<PartRow> {
  override dataChange({ id, icon, name, quality }: PartRow): void {
    const recipe = compound().recipeOf(id);
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_name.color = Contents.nameColour(quality);
    // fillIn gets 0 when there is no recipe.
    this.x_num.text = fillIn(T.APPLIANCE_MAKES, [recipe ? machines().getCompoundNum(recipe.quality, recipe.count) : 0]);
    this.x_select.visible = id === compound().selectId;
    // select sends a message that makes the screen redraw its list, and this moves the selection
    // mark.
    onTap(this.x_ground, () => compound().select(id));
  }
}

export class ApplianceNuHCView extends sceneView('Game2/ApplianceNuHC/ApplianceNuHCView') {
  override init(): void {
    // Setting the same quality again selects its first part and drops old materials. On coming
    // back this is skipped, so the selection and the chosen parts survive.
    if (!this.comesBack) compound().setQuality(compound().quality);
    this.#show();
  }
  /**
   * Each of these messages redraws the whole screen. APPLIANCEHCRUSSLECTPANEL, which follows every
   * single choice, isn't among them, since the choosing panel reports once when it closes.
   */
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.APPLIANCEHCRUSHCAILIAO,
      MsgCMD.APPLIANCEHCSUCCESS,
      MsgCMD.APPLIANCE_YCRED,
      MsgCMD.GOOD_NUM_REFRESH,
    );
  }
  override recvMsg(): void {
    this.#show();
  }
  #show(): void {
    // The tabs are built from the recipes. A change of tab calls setQuality, whose message leads
    // back here, so the handler needn't draw anything itself.
    showTabs(this.x_tabList, compound().getQualities(), {
      open: compound().quality,
      // A quality without a word of its own gets an empty tab text.
      words: (quality) => T.APPLIANCE_QUALITIES[quality] ?? '',
      onChange: (quality) => compound().setQuality(quality),
    });
    this.x_list.setData(compound().getEquipList(), ApplianceNuHCItem);
    showCompound(this, compound().selectId);
  }
}
registerView('ApplianceNuHCView', ApplianceNuHCView);

/** Turns a part on a machine into a better one. */
export class ApplianceNuComPanel extends smallPanel('Game2/ApplianceNuHC/ApplianceNuComPanel')<{
  target: number;
  worn: WornPart;
}> {
  /** Forgets the chosen parts, because the compound screen shares the choice and may need others. */
  override initData(): void {
    compound().choice.clear();
    this.recvMsg();
  }
  override addViewHandler(): void {
    // Sent when the choosing panel closes; the plate then shows the new number of parts.
    this.addMessage(MsgCMD.APPLIANCEHCRUSHCAILIAO);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override removeViewHandler(): void {
    // Cleared on leaving too, so that materials picked for the worn part don't turn up on the
    // compound screen.
    compound().choice.clear();
  }
  override recvMsg(): void {
    // The worn part goes along each time; without it the plate would ask for one part more and
    // name its button differently.
    showCompound(this, this.data.target, this.data.worn);
  }
}
registerView('ApplianceNuComPanel', ApplianceNuComPanel);

/** The materials of a compound: so many parts of exactly one quality. */
interface Needed {
  quality: number;
  /**
   * Spare parts only: a recipe of 3 with a worn part as material gives 2.
   */
  needNum: number;
}
export class ApplianceNuComSelPanel extends smallPanel('Game2/ApplianceNuHC/ApplianceNuComSelPanel')<Needed> {
  override initData({ quality, needNum }: Needed): void {
    this.x_title.text = T.SELECT_TITLE;
    this.x_lab1.text = T.ALREADY_SELECT;
    this.x_autoBtn.label = T.AUTO_ADD;
    this.x_selectBtn.label = T.QUEDING;
    // Every cell gets the same choice object and a change function bound to its own part and to
    // needNum, so the service can refuse a part too many.
    const offers = machines()
      .getEquipByquality(quality)
      .map((part) => ({
        part,
        choice: compound().choice,
        change: (by: number) => compound().setTempHcInfo(part, by, needNum),
        changed: MsgCMD.APPLIANCEHCRUSSLECTPANEL,
      }));
    // The extra cell comes last and is told apart by its `open` function; ChoiceCell checks for
    // that name.
    const open = () => getInstance('PackService').jumpView(TO_RESEARCH);
    this.x_list.setData([...offers, { open }], ChoiceCell);
    this.recvMsg();
  }
  override addViewHandler(): void {
    // Follows each change, by hand or automatic. The cells listen to the same message for their
    // own numbers.
    this.addMessage(MsgCMD.APPLIANCEHCRUSSLECTPANEL);
  }
  override recvMsg(): void {
    const { needNum } = this.data;
    this.x_numLab.text = `${Math.min(compound().choice.total, needNum)}/${needNum}`;
  }
  override removeViewHandler(): void {
    // The views below don't hear single choices, so they are told here, however the panel is
    // closed.
    Message.send(MsgCMD.APPLIANCEHCRUSHCAILIAO);
  }
  override touchTapHandler({ target }: Touch): void {
    const { quality, needNum } = this.data;
    // Automatic filling adds to what was chosen by hand. The other button hands over no parts,
    // because each tap has already changed the shared choice.
    if (target === this.x_autoBtn) compound().handleAutoData(quality, needNum);
    else if (target === this.x_selectBtn) this.cost();
  }
}
registerView('ApplianceNuComSelPanel', ApplianceNuComSelPanel);
