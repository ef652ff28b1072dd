/*
 * Sets the player's three attack teams against the three defence teams of his target, before the
 * challenge begins. Everything shown is read from the fight and season services, and the pop-up
 * keeps no state of its own. A tap changes something in the services, and the teams are drawn anew
 * when one of the two messages arrives. The target is either an NPC from the tables or another
 * player, and the NPC is looked for first.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { type FacingTeam, showFacingTeams } from '../../../game/common/facingTeams.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { ownHeads, shownNpcs, shownTeam } from '../../../game/lineup/shownTeams.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { npcRowOf, teamRowOf } from './npcs.ts';
import { npcTeamOf, setType } from './teams.ts';

const TEAMS = [1, 2, 3] as const;
type TeamNumber = (typeof TEAMS)[number];

const season = () => getInstance2('LDLTService');
const fights = () => getInstance2('LDLTFightService');

function ownTeam(team: TeamNumber): FacingTeam {
  const record = fights().sets[setType.attack].recordOf(team);
  return { heroes: ownHeads(record), power: fights().getPower(team) };
}

/**
 * Tries the sources in order: an NPC's team from the tables, then the target's record, whose list
 * starts at 0, so that team 1 is at index 0. With neither, `isfsDeployByTar` decides between an
 * empty team and a hidden one, each with its own words.
 */
function targetTeam(team: TeamNumber): FacingTeam {
  const row = teamRowOf(fights().tarUserId);
  if (row) return shownNpcs(npcTeamOf(row, team), npcRowOf);
  const record = fights().tarfsDeploy[team - 1];
  if (record) return shownTeam(record);
  return fights().isfsDeployByTar() ? { heroes: [], words: T.LDLT26 } : { heroes: 'hidden', words: T.LDLT19 };
}

/** The player's attack teams against the defence of his target, before the challenge. */
export class LDLTFight extends smallPanel('Game2/LDLT/LDLTFight') {
  override initData(): void {
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LDLT_SWITCHPLACE, MsgCMD.LDLT_MSG);
  }
  override recvMsg(): void {
    this.refresh();
  }

  /**
   * Draws the whole pop-up from the services, so it can be called at any time and as often as
   * needed.
   */
  refresh(): void {
    const player = getInstance('UserDataModel');
    this.x_headRunTime1.initHead(player.getMyHead(), player.dressHeadFrame);
    this.x_lab1.text = player.petName;
    this.x_rankGradeNum1.text = season().myJiFen;
    this.x_check.visible = fights().isJump;
    this.#showTarget();
    for (const team of TEAMS) showFacingTeams(this[`team${team}`], { left: ownTeam(team), right: targetTeam(team) });
  }
  /**
   * An NPC's head is shown without a frame or a tap, while a player's gets both. If the target is
   * neither, the fields stay as they are.
   */
  #showTarget(): void {
    const { tarUserId, target } = fights();
    const row = teamRowOf(tarUserId);
    const lead = getInstance('LeadActorService');
    if (row) {
      this.x_headRunTime2.initHead(lead.getHeadImage(row.fashion, row.sexid));
      this.x_lab2.text = row.name;
      this.x_rankGradeNum2.text = row.integral;
    } else if (target) {
      const head = lead.getHeadImage(target.fashion, target.sexId);
      // Reads no field when tapped: `tarUserId` was taken at the time of drawing, so the head
      // opens the player it shows.
      const look = () => getInstance('FriendService').targetUser(tarUserId);
      this.x_headRunTime2.initHead(head, target.frameId, true, this, look);
      this.x_lab2.text = nameWithServer({ serverId: target.serverId, name: target.niceName });
      this.x_rankGradeNum2.text = target.rankNum;
    }
  }

  /** Begins the challenge and closes the pop-up. If fights are skipped, the screen with the targets shows again. */
  #challenge(): void {
    // If `fightPrepare` refuses, the pop-up stays open.
    if (fights().fightPrepare()) this.cost();
  }

  /**
   * Swapping teams doesn't redraw anything here; that waits for a message.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fight) this.#challenge();
    else if (target === this.x_huhuan1) fights().setFightOrder(1);
    else if (target === this.x_huhuan2) fights().setFightOrder(2);
    else if (target === this.x_change) fights().enterDmbl(setType.attack);
    else if (target === this.x_checkBg) {
      fights().toggleJump();
      // The tick is set at once, without a full refresh, as nothing else in the pop-up depends on
      // it.
      this.x_check.visible = fights().isJump;
    }
  }
}
registerView('LDLTFight', LDLTFight);
