/*
 * Shows all relics in a list and the chosen one in detail, with its picture, text, fragments and
 * skill. The choice lives in ArtifactAtlasService and not in the view. A tap on a list entry calls
 * `select` there, which stores the row and sends ARTIATLAS_SELECT; on that message the entries
 * redraw their marks and the view redraws the details.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { skillOf } from '../../bag/tips/skillOf.ts';
import { fragmentNeed } from '../../common/fragments.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { RelicRow } from '../../relic/tables.ts';

const codex = () => getInstance('ArtifactAtlasService');

class ArtifactAtlasList extends sceneItem('Atlas/Artifact/ArtifactAtlasList')<RelicRow> {
  override dataChange(row: RelicRow): void {
    // Only the first way of getting the relic is named. An empty list gives way 0, and a way
    // without a row leaves the text undefined.
    const [firstWay = 0] = ParseData1(row.source);
    this.x_icon.skin = row.icon;
    // The mask and the hint on how to get the relic go together: both show only while the player
    // owns none of its kind.
    this.x_mask.visible = this.x_tujing.visible = !codex().getAritfact(row.id);
    this.x_select.visible = codex().artifact?.id === row.id;
    this.x_tujing.text = Table.get('gainWayConfig', firstWay)?.text;
    Object.assign(this.x_name, { text: row.name, color: Contents.nameColour(row.quality) });
    onTap(this, () => codex().select(row));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIATLAS_SELECT);
  }
  /**
   * A new choice doesn't change the entry's own row, so it draws the same row again. That takes
   * the mark from the old choice and gives it to the new one.
   */
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

function fragmentWords(id: number): string {
  const [row] = Table.findArrByObj('artifactDebrisConfig', { id });
  // A player without a stack of these fragments counts as holding 0.
  const held = getInstance('ArtifactDebrisService').debrisArr.find((stack) => stack.id === id)?.num ?? 0;
  return row ? fillIn(T.CODEX_FRAGMENTS, [held, fragmentNeed(row)]) : '';
}

/** All relics, and the chosen one with its skill. */
export class ArtifactAtlas extends sceneView('Atlas/Artifact/ArtifactAtlas') {
  override init(): void {
    const { rows } = codex();
    EuiUtil.setListData(this.x_list, ArtifactAtlasList, rows);
    // Counts kinds and not pieces: three relics of one kind add 1.
    this.x_count.text = fillIn(T.CODEX_COUNT, [rows.filter(({ id }) => codex().getAritfact(id)).length, rows.length]);
    // No message comes on opening, so the details of the current choice are drawn directly.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIATLAS_SELECT);
    // Keeps the number of held fragments up to date while the view is open.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const relic = codex().artifact;
    // The choice starts as the first row, so it is undefined only if the table of relics is empty.
    if (!relic) return;
    const skill = skillOf(relic.starSkill);
    Object.assign(this.x_name, { text: spaced(relic.name), color: Contents.nameColour(relic.quality, 1) });
    showSkeleton(this.x_imageBox, relic.image);
    this.x_text.text = relic.text;
    this.x_fragments.text = fragmentWords(relic.id);
    this.x_skillIcon.skin = relic.skillIcon;
    this.x_skillName.text = skill?.name;
    this.x_skillText.text = skill?.text;
  }

  override touchTapHandler({ target }: Touch): void {
    const [views, id] = [getInstance('ViewControl'), codex().artifact?.id];
    if (!id) return;
    if (target === this.x_attTipBtn) views.addSmallPanel(makeView('ArtifactTips', { artifactId: id, type: 1 }));
    else if (target === this.x_sourceBtn) views.addSmallPanel(makeView('PackSourceUI', { id, type: itemType.relic }));
  }
}
registerView('ArtifactAtlas', ArtifactAtlas);
