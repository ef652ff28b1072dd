/*
 * Fills the nodes of an attempts line in one pass from the `attempts` of ShenDianCopyService. It
 * listens for no changes itself, so the caller has to run it again whenever the attempts or the
 * privilege change.
 */
import { digitalConversion } from '../../core/numberFormats.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { numberSetting } from '../../core/settings.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { costItems } from '../../game/common/cost.ts';
import { privilegeType } from '../../game/shop/privileges/PrivilegedStoreService.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';

/** The nodes of an `attemptsLine`. */
interface AttemptNodes {
  x_attempts: Label;
  x_propIcon: Image;
  x_items: Label;
  x_more: Label;
  x_privilege: Label;
  x_privilegeBtn: Node;
}

/** What is left of the temple's attempts, and whether the privilege adds to them. */
export function showAttempts(nodes: AttemptNodes): void {
  const { attempts } = getInstance2('ShenDianCopyService');
  const { basicsNumber, privilegeNumber, item, heldItems, isPrivileged } = attempts;
  nodes.x_attempts.text = `${basicsNumber}+${privilegeNumber}`;
  paintEnough(nodes.x_attempts, attempts.hasFree);
  // Only the first entry of the cost is drawn. If the list is empty, the icon gets an empty skin
  // instead of causing an error.
  nodes.x_propIcon.skin = costItems(item)[0]?.smallIcon ?? '';
  nodes.x_items.text = digitalConversion(heldItems);
  // The size of the bonus is shown with or without the privilege; just the text and the paint
  // below depend on `isPrivileged`.
  nodes.x_more.text = `+${numberSetting('zwsd_privilege_num')}`;
  nodes.x_privilege.text = isPrivileged ? T.XJMZTXT25 : T.XJMZTXT26;
  paintEnough(nodes.x_privilege, isPrivileged);
  onTap(nodes.x_privilegeBtn, () =>
    getInstance('ViewControl').addPanel('PrivilegedStoreService', privilegeType.starTemple),
  );
}
