/*
 * Sends a typed team name to `TeamArenaService`, which founds a team or renames the present one.
 * The service sends its message only after a reply that contains a team, so a refused name leaves
 * the pop-up as it is.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { getNameLength } from '../../../ui/tools/typedText.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { checkWords } from '../../guild/hall/checkWords.ts';

const team = () => getInstance('TeamArenaService');

/** Founds a team. If the player has one, the pop-up renames it instead. */
export class TeamArenaCreateteam extends smallPanel('TeamArena/TeamArenaCreateteam') {
  override initData(): void {
    const { hasTeam, myTeam } = team();
    this.x_title.text = hasTeam ? T.TEAMARENA_RENAME : T.TEAMARENA_CREATE;
    this.x_input.text = myTeam.teamName;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_CREATETEAM);
    this.addMessage(MsgCMD.TEAMARENA_NAME);
  }
  override recvMsg(): void {
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    const name = typedWords(this.x_input.text);
    if (target !== this.x_btn || !getNameLength(name, true)) return;
    // `hasTeam` is read again at the tap. For a rename, `mayRename` comes before the word check,
    // so its toast about rights or waiting time appears first; `teamModifyName` asks it once more
    // before sending.
    if (!team().hasTeam) checkWords([name], () => team().createTeam(name));
    else if (team().mayRename()) checkWords([name], () => team().teamModifyName(name));
  }
}
registerView('TeamArenaCreateteam', TeamArenaCreateteam);
