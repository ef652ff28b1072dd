/*
 * Shows one relic with its level, experience and tick, and lets a tap turn the tick over.
 * ArtifactService holds the tick; the cell changes it there, sends ARTIFACT_RE_SELECT_WON and,
 * like the panel around it, redraws on that message. So a tick set by the service after a question
 * appears by the same path.
 */
import { MsgCMD } from '../../../../core/events.ts';
import { Message } from '../../../../core/Message.ts';
import { getInstance } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import type { Touch } from '../../../../engine/Node.ts';
import { Contents } from '../../../../ui/Contents.ts';
import { sceneItem } from '../../../../ui/views/scenes.ts';
import { FntCMD } from '../../../../ui/widgets/FntCMD.ts';
import type { ArtifactInfo } from '../../../relic/ArtifactInfo.ts';

/** A relic that can be ticked for recycling. */
export class ArtifactRecoverItem extends sceneItem('Artifact/ArtifactRecoverItem') {
  #relic: ArtifactInfo | undefined;

  override dataChange(relic: ArtifactInfo): void {
    this.#relic = relic;
    this.x_expLab.text = T.ARTIFACT_LAB12;
    const row = relic.getConfig();
    if (!row) return;
    this.x_lvRunTime.rushFntHBox(this.x_lvBox, relic.getLv() || '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
    this.x_icon.skin = relic.getIcon();
    this.x_name.text = relic.getNameAndLv();
    this.x_name.color = Contents.nameColour(row.quality);
    this.x_exp.text = `+${row.exp}`;
    // A cell that is given another relic must read that relic's tick at once, without waiting for
    // a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIFACT_RE_SELECT_WON);
  }
  override recvMsg(): void {
    this.x_tick.visible = this.#isTicked;
  }
  get #isTicked(): boolean {
    return this.#relic !== undefined && getInstance('ArtifactService').getIsRecoverById(this.#relic.getArtifactId());
  }

  override touchTapHandler({ target }: Touch): void {
    const relic = this.#relic;
    // Only the background and the box count as a tap on the relic, and a cell without a relic
    // ignores both.
    if (!relic || (target !== this.x_bg && target !== this.x_box)) return;
    const relics = getInstance('ArtifactService');
    // getRecoverIsSelect does more than ask: when it returns true the relic is already ticked.
    // False means that nothing has changed yet, so no message is sent from here.
    if (this.#isTicked) relics.delRecoverInfo(relic);
    // For a trained relic the player is asked first, and the service ticks it afterwards.
    else if (!relics.getRecoverIsSelect(relic)) return;
    Message.send(MsgCMD.ARTIFACT_RE_SELECT_WON);
  }
}
