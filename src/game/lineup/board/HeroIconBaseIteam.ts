/*
 * Paints one hero of the list and hands a tap on his icon to the editor, which puts the change
 * into the draft. New data paints the whole cell. The three messages about the draft renew only
 * the marks, so a hero placed or taken off elsewhere on the board shows it here without a new
 * list.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { HeroIconBaseIteamBaseItem } from '../../../ui/cells.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { LineupEditor } from '../draft/LineupEditor.ts';
import { type LineupHero, slotOf } from '../draft/team.ts';
import { SUPPORT_SLOT } from '../record.ts';

/**
 * The editor travels with the hero, so that a cell can ask for his place and change it without
 * knowing the board.
 */
export interface Candidate {
  heroInfo: LineupHero;
  editor: LineupEditor;
}

/** The tutorial points at the first hero of this name. */
const NOT_PLACED = 'guide002';
/**
 * Width of the full bar; a share of 0.5 gives 37.
 */
const HP_BAR = 74;
/**
 * Five characters keep size 18; a sixth brings it down to 16.
 */
const LONGEST_NAME = 5;
const NAME_SIZE = { usual: 18, long: 16 } as const;

/** A hero in the list of any board. With several teams, his mark tells in which he stands. */
export class HeroIconBaseIteam extends HeroIconBaseIteamBaseItem<Candidate> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_UP_BATTLE);
    this.addMessage(MsgCMD.HERO_LOWER_ARRAY);
    this.addMessage(MsgCMD.UPDATA_FORMATION_DATA);
  }
  override recvMsg(): void {
    // A message may come before the cell has data.
    if (this.data) this.#mark(this.data);
  }

  override dataChange(data: Candidate): void {
    const hero = data.heroInfo;
    const name = hero.getName();
    this.x_heroIcon.skin = hero.getIcon(false);
    this.x_classImg.skin = Contents.getHeroClasses(hero.getClasses());
    this.x_fntRunTime.rushFntHBox(
      this.x_fntBox,
      hero.getLv(),
      hero.getCaoLvFnt?.() ?? FntCMD.PROP_WHITE,
      'bottom',
      'right',
    );
    this.x_heroName.text = name;
    this.x_heroName.color = Contents.nameColour(hero.getQuality());
    this.x_heroName.fontSize = name.length > LONGEST_NAME ? NAME_SIZE.long : NAME_SIZE.usual;
    this.x_friend.visible = hero.userId > 0 && hero.userId !== getInstance('UserDataModel').user_id;
    this.#showHealth(data.editor.mode.health?.(hero));
    this.#mark(data);
  }

  override touchHandler({ target }: Touch): void {
    // A touch on another part of the cell does nothing.
    if (target === this.x_heroIcon) this.data?.editor.setBattleArr(this.data.heroInfo);
  }

  /**
   * Undefined hides the bar and leaves the icon coloured. At 0 the icon turns grey and the filling
   * disappears. Shares above 1 still give the full width.
   */
  #showHealth(share: number | undefined): void {
    this.x_hpBox.visible = share !== undefined;
    this.x_heroIcon.gray = share !== undefined && share <= 0;
    this.x_hp.visible = !this.x_heroIcon.gray;
    this.x_hp.width = HP_BAR * Math.min(1, share ?? 1);
  }

  #mark({ heroInfo, editor }: Candidate): void {
    const team = editor.teamOf(heroInfo);
    // The first team has index 0, so the test is against undefined and not for a truthy value.
    const isPlaced = team !== undefined;
    const hasTeams = isPlaced && editor.teams.length > 1;
    this.x_mask.visible = this.x_selectImg.visible = isPlaced;
    // The images count from 1: team index 1 takes `PublicSelect2.png`. With a single team the
    // plain tick is enough.
    this.x_selectImg.skin = hasTeams ? `PublicSource/PublicSelect${team + 1}.png` : 'PublicImage/img_select_icon.png';
    this.x_support.visible = isPlaced && slotOf(editor.teams[team]!, heroInfo) === SUPPORT_SLOT;
    // The name goes away once he is placed or the editor is full, so the tutorial finds only a
    // hero who can still be added.
    this.x_heroIcon.name = isPlaced || editor.isFull ? '' : NOT_PLACED;
  }
}
