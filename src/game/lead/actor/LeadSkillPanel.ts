/*
 * Lets the player put talismans on and off in a draft and save it. The draft hides where the set
 * lives: in `LeadActorService` for a kind of line-up, or in a local variable for a set that a mode
 * hands in. Taps on slots and on offered talismans both end in `#toggle`, which edits the draft
 * and redraws both lists. Nothing is sent until the save button is tapped.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { editSet, ownSlots, setToSave } from './ownSet.ts';
import { showSlot } from './showSlot.ts';
import { type Slot, talismansIn } from './talismanSet.ts';

/** A talisman set that a mode keeps itself, such as that of one of several teams. */
export interface TalismanChoice {
  set: string;
  /** Saves the set, which has the form of requests; "" if no slot is filled. */
  save(set: string): void;
  /** Tells the player why a talisman can't be put on; undefined if it can. */
  refusal?(talisId: number): string | undefined;
}

/** The set that is edited while the pop-up is open. */
interface Draft extends Pick<TalismanChoice, 'refusal'> {
  /**
   * A function and not a value, because each edit replaces the whole string.
   */
  set(): string;
  edit(talisId: number, skillId: number, isLower: boolean): void;
  save(): void;
}

/**
 * Starts from the saved set by dropping unsaved changes. For kinds other than the main one,
 * `openSyncData` just goes back to `skillBack`, so the caller must have loaded that kind's set
 * with `handleTalisData` before.
 */
function draftOfKind(kind: number): Draft {
  const lead = getInstance('LeadActorService');
  lead.openSyncData(kind);
  // `temporaryBattle` writes to `this.dressSkill`, so it has to be bound before it is passed on as
  // a plain function.
  return { set: () => lead.dressSkill, edit: lead.temporaryBattle.bind(lead), save: () => lead.saveSkill(kind) };
}

/**
 * Edits a local copy of the string. `choice.set` itself never changes, and the mode hears of the
 * edits through `save` alone.
 */
function draftOfChoice(choice: TalismanChoice): Draft {
  let { set } = choice;
  return {
    set: () => set,
    edit(talisId, skillId, isLower) {
      set = editSet(set, talisId, skillId, isLower);
    },
    save: () => choice.save(setToSave(set)),
    refusal: (talisId) => choice.refusal?.(talisId),
  };
}

class LeadOneSkill extends sceneItem('Lead/LeadOneSkill')<{ slot: Slot; takeOff(): void }> {
  override dataChange({ slot, takeOff }: this['data']): void {
    showSlot(this, slot);
    this.x_off.visible = slot.talisId > 0;
    // An empty slot has nothing to take off, so it gets no handler.
    onTap(this.x_icon, slot.talisId ? takeOff : undefined);
  }
}

interface Offer {
  talisId: number;
  skillId: number;
  isWorn(): boolean;
  toggle(): void;
}

/**
 * With cost 20 and cooldown 3 both texts appear, two spaces apart. Cost 0 gives the text for no
 * mana, and cooldown 0 leaves the second part out.
 */
function manaAndCooldown({ cost, cd }: { cost: number; cd: number }): string {
  const mana = cost ? fillIn(T.TALISMAN_MANA, [cost]) : T.TALISMAN_NO_MANA;
  return cd ? `${mana}  ${fillIn(T.TALISMAN_COOLDOWN, [cd])}` : mana;
}

class LeadSkillItem extends sceneItem('Lead/LeadSkillItem')<Offer> {
  override dataChange({ talisId, skillId, isWorn, toggle }: Offer): void {
    const [talisman, skill] = [Table.get('talismanConfig', talisId), Table.get('skillConfig', skillId)];
    this.x_icon.skin = talisman?.icon ?? '';
    this.x_name.text = talisman?.name ?? '';
    this.x_name.color = Contents.nameColour(talisman?.quality ?? 0);
    this.x_mana.text = skill ? manaAndCooldown(skill) : '';
    this.x_desc.text = extractText(skill?.text);
    this.x_wear.visible = isWorn();
    this.x_btn.label = isWorn() ? T.TALISMAN_OFF : T.TALISMAN_ON;
    paintButton(this.x_btn, isWorn() ? 'blue' : 'green');
    for (const node of [this.x_btn, this.x_icon]) onTap(node, toggle);
  }
}

/** Chooses talisman skills for a kind of line-up whose set `LeadActorService` keeps, or for a set that is handed in. */
export class LeadSkillPanel extends smallPanel('Lead/LeadSkillPanel')<number | TalismanChoice> {
  #draft!: Draft;
  #offers: Offer[] = [];

  override initData(data: number | TalismanChoice): void {
    this.#draft = typeof data === 'number' ? draftOfKind(data) : draftOfChoice(data);
    // Built once per opening. `isWorn` looks into the draft whenever it is called, so the same
    // offers can be drawn again after each edit.
    this.#offers = getInstance('TalismanService').talismanArr.map(
      ({ talisman_id: talisId, talisman_skill: skillId }) => ({
        talisId,
        skillId,
        isWorn: () => this.#isWorn(talisId),
        toggle: () => this.#toggle(talisId, skillId),
      }),
    );
    this.x_lab.text = T.LEADING_LAB3;
    this.x_saveBtn.label = T.BAOCUN;
    this.#refresh();
  }
  /** Redraws when a save was answered. Changes that the player has made since the request are lost. */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RUSH_TALIS_LOOK);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  override removeViewHandler(): void {
    // Resets the service's `dressSkill` to the saved set, which is how unsaved changes to a kind
    // of line-up vanish. A handed-in set is not touched by this, as its draft lives in the
    // closure.
    getInstance('LeadActorService').synchroSkill();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_saveBtn) this.#draft.save();
  }

  #isWorn(talisId: number): boolean {
    return talismansIn(this.#draft.set()).includes(talisId);
  }
  /**
   * The one way to change the draft. A mode can refuse to have a talisman put on, but is not asked
   * when one is taken off.
   */
  #toggle(talisId: number, skillId: number): void {
    const isWorn = this.#isWorn(talisId);
    const refusal = isWorn ? undefined : this.#draft.refusal?.(talisId);
    if (refusal) TipsControl.show(refusal);
    else this.#draft.edit(talisId, skillId, isWorn);
    // Also runs after a refusal, when it draws the unchanged draft again.
    this.#refresh();
  }
  #refresh(): void {
    const slots = ownSlots(this.#draft.set()).map((slot) => ({
      slot,
      // A filled slot's talisman is worn, so toggling it takes it off.
      takeOff: () => this.#toggle(slot.talisId, slot.skillId),
    }));
    EuiUtil.setListData(this.x_list1, LeadOneSkill, slots, false, false);
    EuiUtil.setListData(this.x_list2, LeadSkillItem, this.#offers);
  }
}
registerView('LeadSkillPanel', LeadSkillPanel);
