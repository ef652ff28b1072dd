/*
 * Lists relics for the selected hero to put on, swap or take off. Each entry carries both its
 * relic and the id of the one he wears, and comparing the two decides the label, the colour and
 * the action of its button. A tap only asks the service; the panel closes when the message of a
 * dressing or a removal comes in. A newly gained relic rebuilds the list instead.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { setHtmlTextShow } from '../../../ui/tools/colouredText.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { ChangeEntry } from '../service/RelicStock.ts';
import { openTip, showMaterial, showName } from './tile.ts';

const SKILL = { size: 18, colour: 'd76f00', width: 330 } as const;

/** A relic that the selected hero can put on or, when it is his, take off. */
class ArtifactChangeItem extends sceneItem('Artifact/ArtifactChangeItem')<ChangeEntry> {
  override dataChange({ artifact: relic, artifactId: wornId }: ChangeEntry): void {
    showMaterial(this.tile, relic);
    showName(this.x_name, relic);
    // Two coloured parts joined by '#', each a colour and its text: the grey label, then the skill
    // in the colour of SKILL.
    const skill = `878787:${T.SKILL_RFFRCT}#${SKILL.colour}:${relic.getSkillText()}`;
    setHtmlTextShow(this.x_skill, skill, SKILL.size, SKILL.colour, SKILL.width);
    this.x_wearerBox.visible = relic.getIsDress();
    this.x_wearerLab.text = T.BEDRESS;
    this.x_wearer.text = relic.wearer?.getName() ?? '';
    // The worn id is 0 if the hero has none, which is falsy. So his own relic offers taking off,
    // another one offers changing if he wears something, and putting on if not.
    this.x_btn.label = relic.id === wornId ? T.XIEXIA : wornId ? T.GENGHUAN : T.ARTIFACT_LAB6;
    paintButton(this.x_btn, relic.id === wornId ? 'blue' : 'yellow');
  }
  override touchTapHandler({ target }: Touch): void {
    const { artifact: relic, artifactId: wornId } = this.data;
    const relics = getInstance('ArtifactService');
    // The hero is read at the tap, while the worn id comes with the entry. A relic may sit on
    // somebody else, so its wearer's id goes along with the request, or 0 if it has none.
    const heroId = getInstance('HeroService').getSelectHeroId();
    if (target === this.tile.icon) openTip(relic);
    else if (target !== this.x_btn) return;
    else if (relic.id === wornId) relics.removeArtifact(relic.wearer?.heroId ?? 0);
    else relics.changeArtifact(relic, heroId, relic.wearer?.heroId ?? 0);
  }
}

/** Puts a relic on the selected hero. It is opened with the one that he wears, or 0. */
export class ArtifactChangePanel extends smallPanel('Artifact/ArtifactChangePanel')<number> {
  override initData(wornId: number): void {
    EuiUtil.setListData(this.x_list, ArtifactChangeItem, getInstance('ArtifactService').getMyDressChangeData(wornId));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIFACT_DRESS_MSG);
    this.addMessage(MsgCMD.ARTIFACT_REMOVE_MSG);
    this.addMessage(MsgCMD.ARTIFACT_GET_MSG);
  }
  /**
   * A gain leaves the hero's relic as it was, so the id the panel was opened with still serves for
   * the new list. After the other two messages that id would be outdated, and the panel closes.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.ARTIFACT_GET_MSG) this.initData(this.data);
    else this.cost();
  }
}
registerView('ArtifactChangePanel', ArtifactChangePanel);
