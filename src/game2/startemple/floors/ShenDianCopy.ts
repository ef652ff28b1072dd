/*
 * Shows the temple that is on view in the service: guardian, leader, blessings and the list of
 * floors with their buttons. The view keeps no data of its own. It draws once from what the
 * service holds, then asks the server and redraws the affected part when a message tells of a
 * change. Fights and sweeps go straight from a floor's buttons to the service, which checks again
 * whether they are allowed.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ParseData1, ParseData3 } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { awardOfGroups } from '../../../game/common/awardGroups.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { RankGeneralInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { ShenDianCopyByItemBaseItem } from '../../cells.ts';
import { openSkill } from '../openSkill.ts';
import { type Floor, groupsFor, TEMPLES } from '../rules.ts';
import { showAttempts } from '../showAttempts.ts';
import { gradePicture, templeName } from '../temples.ts';
import type { Blessing } from './ShenDianCopyService.ts';

/** The list of floors scrolls down to this floor at most when it opens. */
const FURTHEST = 15;

/**
 * Looked up at each call, so the service needn't be registered yet when this module loads.
 */
const copy = () => getInstance2('ShenDianCopyService');
const views = () => getInstance('ViewControl');

const introOf = (talentId: number): string => Table.get('talentConfig', talentId)?.intro ?? '';

class ShenDianCopyItem extends sceneItem('Game2/ZiWeiShenDian/ShenDianCopyItem')<Floor> {
  override dataChange(floor: Floor): void {
    const grade = copy().gradeOf(floor.id);
    // `isLock` returns true for an open floor, so the result is used as it is and not negated.
    const isOpen = copy().isLock(floor.openCondition);
    this.x_name.text = floor.name;
    // A floor without `showAward` shows what grade 1 would bring.
    this.x_awards.show(floor.showAward || awardOfGroups(groupsFor(floor, 1)), { merge: true });
    this.x_graded.visible = grade !== undefined;
    if (grade) this.x_grade.skin = gradePicture(grade);
    this.x_open.visible = isOpen;
    // Grey is only paint: the tap stays bound, and `speedFight` tells the player why a floor
    // without a grade can't be swept.
    paintButton(this.x_sweep, grade ? 'blue' : 'grey');
    this.x_lock.visible = !isOpen;
    if (!isOpen) this.x_lock.text = needsOf(floor);
    onTap(this.x_fight, () => copy().enter(floor));
    onTap(this.x_sweep, () => copy().speedFight(floor));
  }
}
/**
 * A condition is "floor:grade", with grades counted from 1 and the texts from 0. So "12:3" gives
 * the name of floor 12 and `ZWSD_GRADES[2]`. A missing grade counts as 1.
 */
function needsOf({ openCondition }: Floor): string {
  const [floorId = 0, grade = 1] = ParseData1(openCondition, ':');
  return fillIn(T.ZWSD_NEEDS, [Table.get('zwsdCheckpointConfig', floorId)?.name ?? '', T.ZWSD_GRADES[grade - 1] ?? '']);
}

class ShenDianCopyByItem extends ShenDianCopyByItemBaseItem<Blessing> {
  override dataChange({ floors, talentId }: Blessing): void {
    // Only the last blessing reached is lit, not those below it. With steps at 10, 20 and 30
    // floors and a leader at 25, `getMaxBy` gives 20, and just that row turns green.
    const isActive = copy().getMaxBy()[1] === floors;
    this.x_lab.text = fillIn(isActive ? T.ZWSD_BLESSED : T.ZWSD_UNBLESSED, [introOf(talentId), floors]);
    this.x_lab.color = isActive ? '#00ff00' : '#b0b0b0';
  }
}

/** One temple: its guardian, who leads in it, and its floors. */
export class ShenDianCopy extends sceneView('Game2/ZiWeiShenDian/ShenDianCopy') {
  /**
   * Title and guardian are set only here and not in `#refresh`, so `copyType` has to be chosen
   * before the view opens.
   */
  override init(): void {
    this.x_title.text = templeName(copy().copyType);
    onTap(this.x_dayBox, () => views().addSmallPanel(makeView('ZiWeiShenDianDayBox')));
    onTap(this.x_records, () => views().addSmallPanel(makeView('ZiWeiShenDianRank')));
    onTap(this.x_first, () => views().addSmallPanel(makeView('ZiWeiShenDianFirst', TEMPLES)));
    this.#showGuardian();
    this.#showFirstRed();
    // `record` is undefined both before the reply and when nobody leads. `isRecordTold` tells the
    // two apart for these nodes.
    untilTold(() => copy().isRecordTold, this.x_noLeader, this.x_byList, this.x_byLab4);
    this.#refresh();
    showAttempts(this);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_MSG, MsgCMD.ZWSD_CHALLENGE, MsgCMD.ZWSD_FIRSTRECIVE, MsgCMD.GOOD_NUM_REFRESH);
    // The reply comes back as ZWSD_MSG, which leads to `#refresh`.
    copy().getMsg();
  }
  /**
   * The last branch takes both ZWSD_CHALLENGE and GOOD_NUM_REFRESH. A further message added in
   * `addViewHandler` would end there too unless it gets its own branch.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.ZWSD_MSG) this.#refresh();
    else if (cmd === MsgCMD.ZWSD_FIRSTRECIVE) this.#showFirstRed();
    else showAttempts(this);
  }

  #showFirstRed(): void {
    this.x_firstRed.visible = getInstance2('ZiWeiShenDianService').firstRed(0, true);
  }
  #showGuardian(): void {
    const row = Table.get('zwsdConfig', copy().copyType);
    const skills = ParseData1(row?.showHeroId).map((id) => Table.get('skillConfig', id));
    // An entry "a&b" puts a into a label of the `x_addlab` family and b into the `x_addlab_` label
    // at the same place.
    const traits = ParseData3(row?.text).map((it) => it.split('&'));
    this.x_npcImg.skin = row ? `image/zwsd/${row.image}` : '';
    for (const [i, picture] of family(this, 'x_skill').entries()) {
      // There may be fewer skills than pictures. A picture left over loses its icon and its tap.
      const skill = skills[i];
      picture.skin = skill?.icon ?? '';
      onTap(picture, skill ? () => openSkill(skill) : undefined);
    }
    for (const [i, words] of family(this, 'x_addlab').entries()) words.text = traits[i]?.[0] ?? '';
    for (const [i, words] of family(this, 'x_addlab_').entries()) words.text = traits[i]?.[1] ?? '';
  }

  #refresh(): void {
    const { record, blessings } = copy();
    const [reached, floors, talentId] = copy().getMaxBy();
    this.x_list.scrollTo(0);
    EuiUtil.setListData(this.x_list, ShenDianCopyItem, copy().getArr());
    // With the last open floor at place 7 the list scrolls to 7, with place 20 it stops at 15. If
    // no floor is open, it stays at 0.
    this.x_list.scrollTo(Math.min(copy().getMaxCeng()[0], FURTHEST));
    this.x_byList.nowDataIndex = reached;
    this.x_byList.setData(blessings, ShenDianCopyByItem);
    this.#showLeader(record);
    const [first] = blessings;
    // Place 0 can mean the first blessing or none at all, so the talent decides: an id of 0 means
    // that none is reached, and the first blessing is shown instead.
    const shown = talentId || (first?.talentId ?? 0);
    this.x_byImg.skin = Table.get('talentConfig', shown)?.icon ?? '';
    this.x_byLab4.text = fillIn(T.ZWSD_BLESSING, [record ? floors : (first?.floors ?? 0), introOf(shown)]);
  }
  #showLeader(record: RankGeneralInfo | undefined): void {
    for (const node of [this.x_user, this.x_leader, this.x_leaderPower, this.x_leaderFloor]) {
      node.visible = record !== undefined;
    }
    this.x_noLeader.visible = record === undefined;
    if (!record) return;
    // Here `rank` is the id of a floor and not a place in a ranking. The number of floors that
    // counts for blessings is in `rankData`.
    const floor = Table.get('zwsdCheckpointConfig', record.rank);
    this.x_user.initHead(getInstance('LeadActorService').getHeadImage(record.fashion, record.sexId), record.frameId);
    this.x_leader.text = record.name;
    this.x_leaderPower.text = fillIn(T.ZWSD_LEADER_POWER, [digitalConversion(record.fightNum)]);
    if (floor) this.x_leaderFloor.text = fillIn(T.ZWSD_LEADER_FLOOR, [floor.name]);
  }
}
registerView('ShenDianCopy', ShenDianCopy);
