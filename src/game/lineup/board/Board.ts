/*
 * Binds one line-up draft to the nodes of a scene. A LineupEditor holds the draft; taps on
 * buttons, tabs, heroes and figures change it there, and messages come back through `recvMsg`,
 * which repaints the parts concerned. The constructor paints no team itself, so painting depends
 * on those messages. A change of team repaints everything, while other changes repaint the draft
 * or a single box. The nodes belong to the view and outlive the board, so `close` must undo what
 * was added to them.
 */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { paintTab } from '../../common/choice.ts';
import { LineupEditor } from '../draft/LineupEditor.ts';
import { getFormationById } from '../formations.ts';
import type { ExtraBox, LineupMode } from '../mode.ts';
import { Field } from './Field.ts';
import { HeroFilter } from './HeroFilter.ts';
import { HeroIconBaseIteam } from './HeroIconBaseIteam.ts';
import { type BoardLook, facingLook, wideLook } from './looks.ts';
import { applianceInit, conditionsShow, supportBoxShow, talisLookShow, trammeInit } from './sideBoxes.ts';

/** The nodes that every scene of a board has. */
export type BoardNodes = Scenes['HeroDmbl/HeroDmbl'];

/**
 * Those without a branch of their own in `recvMsg` end in `#showDraft`. A new event added here
 * gets that repaint too, but no new hero list, talismans or machine.
 */
const EVENTS = [
  MsgCMD.HERO_GETMSG_SUCCESS,
  MsgCMD.HERO_DMBL_GETMSG,
  MsgCMD.HERO_UP_BATTLE,
  MsgCMD.HERO_LOWER_ARRAY,
  MsgCMD.UPDATA_FORMATION_DATA,
  MsgCMD.RUSH_TALIS_LOOK,
  MsgCMD.APPLIANCEDMBLRUSH,
  MsgCMD.LEVEL_RISEN,
  // Some of what makes heroes stronger is told late after a login.
  MsgCMD.INIT_POWEROVER,
];
/** Two rows of heroes fit into the list. */
const MOST_WITHOUT_SCROLLING = 12;

/** With the font's sign for power in front. */
export const powerText = (power: number): string => `z${digitalConversion(Math.max(0, power), true)}`;

/** Shows the draft of a mode's line-up on a view's nodes and answers their taps, until it is closed. */
export class Board {
  /**
   * Public because BoardPlace keeps it after `close` and may hand it to the next board as `left`,
   * so that an unfinished draft survives.
   */
  readonly editor: LineupEditor;

  readonly #nodes: BoardNodes;
  readonly #look: BoardLook;
  readonly #field: Field;
  readonly #filter: HeroFilter;
  readonly #extra: ExtraBox | undefined;

  /**
   * With `left`, the new editor is given the earlier draft; without it, it has only the mode to
   * start from.
   */
  constructor(nodes: BoardNodes, look: BoardLook, mode: LineupMode, left?: LineupEditor) {
    this.editor = new LineupEditor(mode, left);
    this.#nodes = nodes;
    this.#look = look;
    this.#field = new Field(nodes, look, this.editor);
    // The callback runs only on a later tap. The filter's constructor doesn't call it, so
    // `#filter` is set by the time `#addHeroList` reads it.
    this.#filter = new HeroFilter(nodes, () => this.#addHeroList());
    this.#extra = mode.extraBox?.(this.editor);
    if (this.#extra) nodes.x_extraBox.addChild(this.#extra.node);
    nodes.x_name.text = spaced(mode.title?.() ?? TxtContents.BUZHEN);
    nodes.x_lab1.text = TxtContents.FORMATION1;
    nodes.x_clickLab.text = TxtContents.FORMATION2;
    nodes.x_btnBattle.label = TxtContents.HERO_DMBL_LAB4;
    this.#answerButtons();
    // Listening starts before `showTeam`, so that messages sent during that call already reach
    // this board.
    for (const event of EVENTS) Message.add(event, this);
    this.editor.showTeam(this.editor.teamIndex);
  }

  close(): void {
    // Messages stop first, so that nothing repaints a field whose figures are being destroyed.
    Message.forget(this);
    this.#field.clear();
    this.#filter.close();
    this.#extra?.node.destroy();
    this.editor.close();
  }

  recvMsg(...[event]: Received): void {
    // The reset comes before `#showTeam` because it doesn't call the filter's callback. The list
    // built afterwards then already uses value 0, thus all heroes.
    if (event === MsgCMD.HERO_DMBL_GETMSG) this.#filter.reset();
    if (event === MsgCMD.HERO_GETMSG_SUCCESS) this.#heroesCame();
    else if (event === MsgCMD.RUSH_TALIS_LOOK) this.#talismansChanged();
    else if (event === MsgCMD.APPLIANCEDMBLRUSH) this.#machineChanged();
    else if (event === MsgCMD.HERO_DMBL_GETMSG || event === MsgCMD.LEVEL_RISEN) this.#showTeam();
    else this.#showDraft();
  }

  #answerButtons(): void {
    const { editor } = this;
    const { x_btnBattle, x_btnSave, x_btnFormation, x_fightExplain } = this.#nodes;
    onTap(x_btnSave, () => editor.confirm());
    onTap(x_btnFormation, () => getInstance('ViewControl').addSmallPanel(makeView('HeroDmblPanelUi', editor)));
    onTap(x_fightExplain, () => getInstance('ViewControl').addSmallPanel(makeView('FightExplain')));
    onTap(x_btnBattle, () => {
      // The tutorial has pointed at it by this name, and goes on to the next button.
      x_btnBattle.name = '';
      editor.handleAutoBattle();
      refreshGuide();
    });
  }

  /**
   * The draft is painted last: `#showTeamTabs` shows the hint `x_clickLab` for a single team, and
   * `conditionsShow`, called from `#showDraft`, may have to hide it again.
   */
  #showTeam(): void {
    const { mode, isLastTeam } = this.editor;
    // The mode's own label wins. Without one, a mode with `afterSave` gets CHALLENGE and any other
    // gets HERO_DMBL_LAB5. It is used only on the last team.
    const last = mode.saveLabel?.() ?? (mode.afterSave ? TxtContents.CHALLENGE : TxtContents.HERO_DMBL_LAB5);
    this.#nodes.x_btnSave.label = isLastTeam ? last : TxtContents.XIAYIDUI;
    this.#nodes.x_fightExplain.visible = mode.hasRules ?? (mode.afterSave !== undefined || this.#look === facingLook);
    this.#showTeamTabs();
    this.#addHeroList();
    talisLookShow(this.#nodes, this.editor);
    applianceInit(this.#nodes, this.editor);
    this.#showDraft();
  }

  #showTeamTabs(): void {
    const { teams, teamIndex } = this.editor;
    const nodes = this.#nodes;
    // Teams of 1, 2 and 3 heroes give three different sizes, so the tabs tell the sizes. Teams of
    // 3, 3 and 3 give one, so the tabs are numbered from 1 instead.
    const haveSizes = new Set(teams.map((team) => team.size)).size > 1;
    nodes.x_duiBox.visible = teams.length > 1;
    nodes.x_clickLab.visible = teams.length === 1;
    for (const [i, tab] of family(nodes, 'x_dui').entries()) {
      const words = family(nodes, 'x_duiLab')[i]!;
      tab.visible = i < teams.length;
      words.text = haveSizes ? fillIn(TxtContents.TEAM_OF, [teams[i]?.size]) : fillIn(TxtContents.TEAM_NAME, [i + 1]);
      paintTab(tab, words, i === teamIndex);
      // The tab of the team on show gets no handler. The others get theirs anew on each call,
      // including the tab that was current before.
      onTap(tab, i === teamIndex ? undefined : () => this.editor.showTeam(i));
    }
  }

  #addHeroList(): void {
    const { editor } = this;
    const heroes = editor.getHeroData(this.#filter.kind, this.#filter.value);
    const list = this.#nodes.x_heroBaseList;
    // Twelve heroes leave the list fixed; a thirteenth makes it scroll.
    list.setIsCanRoll(heroes.length > MOST_WITHOUT_SCROLLING);
    list.setData(
      heroes.map((heroInfo) => ({ heroInfo, editor })),
      HeroIconBaseIteam,
    );
  }

  /**
   * The hero list isn't rebuilt here. Its cells listen for changes of the draft themselves and
   * only renew their marks.
   */
  #showDraft(): void {
    const { editor } = this;
    const nodes = this.#nodes;
    this.#field.refresh();
    nodes.x_formationLab.text = getFormationById(editor.team.formationId)?.name ?? '';
    nodes.x_fntRunTime.rushFntHBox(nodes.x_power, powerText(editor.power), FntCMD.POWER1);
    supportBoxShow(nodes, editor);
    // The last argument tells the bonds which of the two looks to pick images for.
    trammeInit(nodes, editor, this.#look === wideLook);
    conditionsShow(nodes, editor);
    this.#extra?.refresh();
  }

  #heroesCame(): void {
    // The editor takes in the new heroes before the list is read from it. The filter keeps its
    // choice.
    this.editor.reloadPool();
    this.#addHeroList();
  }
  #talismansChanged(): void {
    this.editor.reloadTalismans();
    talisLookShow(this.#nodes, this.editor);
  }
  #machineChanged(): void {
    this.editor.reloadMachine();
    applianceInit(this.#nodes, this.editor);
  }
}
