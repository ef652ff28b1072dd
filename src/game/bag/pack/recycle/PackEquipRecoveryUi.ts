/*
 * Lets the player tick qualities of equipment, previews the returns and recycles the pieces behind
 * that preview. A change of a tick ends in #show, which asks EquipService anew and keeps the ids
 * that belong to the returns on screen. Precious qualities take a detour through a question, whose
 * yes comes back as EQUIP_RESEL.
 */
import { MsgCMD } from '../../../../core/events.ts';
import type { Received } from '../../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import { family } from '../../../../engine/family.ts';
import type { Image } from '../../../../engine/Image.ts';
import type { Touch } from '../../../../engine/Node.ts';
import { EuiUtil } from '../../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../../ui/views/scenes.ts';
import { PublicIconListUI } from '../../icon/PublicIconListUI.ts';
import { PropParsingTools } from '../../items/PropParsingTools.ts';

/** From this quality on the player is asked whether he is sure. */
const PRECIOUS = 4;

/** Recycles all equipment of the ticked qualities. Worn and locked pieces stay, and so does what has only just come. */
export class PackEquipRecoveryUi extends smallPanel('Pack/PackEquipRecovery') {
  /** By quality, the lowest first. */
  readonly #ticked = family(this, 'x_check').map(() => false);
  /** The pieces whose returns are shown. */
  #pieces = '';

  override initData(): void {
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_RESEL);
  }
  override recvMsg(...[cmd, quality]: Received): void {
    if (cmd === MsgCMD.EQUIP_RESEL) this.#tick(quality, true);
  }

  override touchTapHandler({ target }: Touch): void {
    // indexOf gives -1 for a target that is no check box, so 0 means none was hit; x_check4 has
    // index 3 and gives quality 4.
    const quality = family(this, 'x_check').indexOf(target as Image) + 1;
    if (quality) this.#toggle(quality);
    else if (target === this.x_btn1) this.cost();
    else if (target === this.x_btn2) {
      // Sends the ids kept by the last #show rather than asking again, so a piece that came after
      // the preview is not recycled unseen.
      getInstance('EquipService').recovery(this.#pieces);
      this.cost();
    }
  }
  /**
   * Qualities 1 to 3 tick at once, and so does taking off a tick of any quality. Ticking 4 or more
   * only opens the question and leaves the tick as it is.
   */
  #toggle(quality: number): void {
    const isTicked = this.#ticked[quality - 1];
    if (isTicked || quality < PRECIOUS) this.#tick(quality, !isTicked);
    else getInstance('ViewControl').addSmallPanel(makeView('PackEquipRecoveryTipUi', quality));
  }
  #tick(quality: number, on: boolean): void {
    this.#ticked[quality - 1] = on;
    this.#show();
  }

  #show(): void {
    for (const [i, tick] of family(this, 'x_tick').entries()) tick.visible = this.#ticked[i]!;
    // Returns and ids come from the same call, so what is shown and what would be recycled belong
    // together.
    const { award, idStr } = getInstance('EquipService').canRecovery(this.#ticked);
    this.#pieces = idStr;
    const returns = PropParsingTools.PropParsing(award);
    EuiUtil.setListData(this.x_list, PublicIconListUI, returns);
    this.x_emptyLab.visible = returns.length === 0;
    // With a tick set, an empty preview means that no piece of those qualities can go; without
    // one, the player is told to choose.
    this.x_emptyLab.text = this.#ticked.includes(true) ? T.MEIYOUHUISHOU : T.XUANZEHUISHOU;
  }
}
registerView('PackEquipRecoveryUi', PackEquipRecoveryUi);
