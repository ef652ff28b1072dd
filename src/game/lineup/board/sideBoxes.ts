/** The boxes around the field. Each shows only where the mode has it and the player has unlocked it. */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { LineupEditor } from '../draft/LineupEditor.ts';
import { allHeroes } from '../draft/team.ts';
import { SUPPORT_SLOT } from '../record.ts';
import { TIP } from '../tips.ts';
import type { BoardNodes } from './Board.ts';

/** The feature that makes talismans. */
const TALISMANS = 37;
/**
 * Asked again on every call, so a feature that opens during play is noticed at the next painting.
 */
export const hasTalismans = (): boolean => getInstance('OpenService').isCanOpen(TALISMANS);

const EMPTY = 'PublicImage/img_quality_00.png';
const ADD = 'PublicImage/img_big_add.png';
const LOCK = 'PublicImage/img_unlock.png';
const NO_MACHINE = 'PublicImage/img_head_bg.png';
const CONDITION = { height: 28, margin: 16, onDark: 3 } as const;
/** With enemies on the board, a condition takes the place of the hint above the list. Else it has the top lane. */
const OVER_LIST = { right: undefined, top: undefined, left: 36, bottom: 492, width: 280 } as const;

/**
 * The slot is read from the edited team. The tap handler keeps the hero found now, so the box must
 * be painted again after each change of the draft.
 */
export function supportBoxShow(nodes: BoardNodes, editor: LineupEditor): void {
  const hero = editor.team.slots.get(SUPPORT_SLOT);
  nodes.x_supportBox.visible = editor.hasSupport;
  nodes.x_supportIcon.skin = hero?.getIcon(false) ?? EMPTY;
  nodes.x_supportAdd.visible = !hero;
  // With a hero there, the tap passes him to the same method as a tap in the list; an empty box
  // only shows a tip.
  onTap(nodes.x_supportIcon, () => (hero ? editor.setBattleArr(hero) : TipsControl.showById(TIP.noSupportHero)));
}

export function trammeInit(nodes: BoardNodes, editor: LineupEditor, isWide: boolean): void {
  const bonds = getInstance('HeroRaceService');
  // These heroes serve both the count and the panel behind the tap. Each repaint of the draft
  // binds the tap to a new list.
  const heroes = allHeroes(editor.team);
  const { icon, iconBg, trammelsNum } = bonds.getDmblBtnData(heroes, isWide);
  nodes.x_tramBox.visible = bonds.getCanOpen();
  nodes.x_tramBg.skin = iconBg;
  nodes.x_tramIcon.skin = icon;
  nodes.x_tramNumBg.visible = trammelsNum > 0;
  nodes.x_tramNum.text = String(trammelsNum);
  onTap(nodes.x_tramBg, () => getInstance('ViewControl').addSmallPanel(makeView('HeroRacePanelUi', heroes)));
}

/**
 * The box needs both the unlocked feature and a mode with talismans. Without either it is hidden,
 * and its icons and handlers stay untouched.
 */
export function talisLookShow(nodes: BoardNodes, editor: LineupEditor): void {
  const talismans = hasTalismans() ? editor.mode.talismans : undefined;
  nodes.x_battleTalisBox.visible = talismans !== undefined;
  if (!talismans) return;
  const slots = talismans.slots(editor.team);
  const [icons, marks] = [family(nodes, 'x_battleTalisIcon'), family(nodes, 'x_battleTalisImg')];
  for (const [i, icon] of icons.entries()) {
    // A slot without an entry counts as unlocked and empty.
    const { talisId = 0, unlock = 0 } = slots[i] ?? {};
    // A slot with `unlock` 30 is locked at level 29 and open at level 30.
    const isLocked = unlock > getInstance('UserDataModel').userLv;
    // An id alone isn't enough: the talisman must also be found in the service, else the slot
    // shows the sign for adding one.
    const isWorn = !isLocked && talisId > 0 && getInstance('TalismanService').getById(talisId);
    // A worn talisman without an icon in the table falls back to the empty frame.
    icon.skin = (isWorn && Table.get('talismanConfig', talisId)?.icon) || EMPTY;
    Object.assign(marks[i]!, { visible: !isWorn, skin: isLocked ? LOCK : ADD });
  }
  for (const node of [nodes.x_talisBtn, ...icons]) onTap(node, () => talismans.open(editor));
}

/**
 * The mode needs both a `key` and a `machine`, and the player must be allowed to use one. The
 * first two are tested again below, because the panel can't be opened without them.
 */
export function applianceInit(nodes: BoardNodes, { mode: { key, machine }, teamIndex }: LineupEditor): void {
  nodes.x_applianceBox.visible = Boolean(key && machine) && getInstance('PublicGame2Fun').getAppUseBattle();
  if (!key || !machine) return;
  const slot = getInstance('ApplianceBattleService');
  const row = slot.getAppConfig();
  nodes.x_applianceIcon.skin = row?.circleIcon ?? NO_MACHINE;
  nodes.x_applianceAdd.visible = !row;
  onTap(nodes.x_applianceIcon, () => {
    // Only a plain `false` stops the tap. A mode without `mayChange` gives undefined and lets it
    // pass.
    if (machine.mayChange?.() === false) return;
    // Without a `target` of its own, a mode gets the team's number counted from 1: index 0 becomes
    // `teamType` 1.
    slot.openAppBattlePanel(key, machine.target?.(teamIndex) ?? { teamType: teamIndex + 1 });
  });
}

/**
 * Called on each repaint of the draft, as the conditions are worked out from the team as it
 * stands.
 */
export function conditionsShow(nodes: BoardNodes, { mode, team, teamIndex }: LineupEditor): void {
  const lines = family(nodes, 'x_condition');
  // Conditions beyond the number of lines in the scene are left out, and the height below counts
  // only those that remain.
  const conditions = mode.conditions?.(team).slice(0, lines.length) ?? [];
  nodes.x_conditionBg.visible = conditions.length > 0;
  // Three conditions give 3 * 28 + 16 = 100.
  nodes.x_conditionBg.height = conditions.length * CONDITION.height + CONDITION.margin;
  // Both are needed for the move above the list: a condition to show and an enemy for this very
  // team.
  if (conditions.length && mode.enemy?.(teamIndex)) {
    Object.assign(nodes.x_conditionBg, OVER_LIST);
    // The hint would lie under the conditions. `#showTeamTabs` may show it again, so this has to
    // run after it.
    nodes.x_clickLab.visible = false;
  }
  const [icons, texts, counts] = [
    family(nodes, 'x_conditionIcon'),
    family(nodes, 'x_conditionLab'),
    family(nodes, 'x_conditionNum'),
  ];
  for (const [i, line] of lines.entries()) {
    const condition = conditions[i];
    line.visible = condition !== undefined;
    // Lines left over are hidden and keep their old texts.
    if (!condition) continue;
    // A condition may bring its own icon; otherwise the point tells by 1 or 0 whether it is met.
    const { isMet, text, progress = '', icon = `HeroDmbl/img_point_${isMet ? 1 : 0}.png` } = condition;
    icons[i]!.skin = icon;
    texts[i]!.text = text;
    Object.assign(counts[i]!, { text: progress, color: `#${Contents.getCostColor(isMet, CONDITION.onDark)}` });
  }
}
