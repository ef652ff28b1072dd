/** What of the frame only the game itself needs. */
import '../../core/GameConfigControl.ts';
import '../../ui/activity/ActivityControl.ts';
import '../../ui/panels/PanelControl.ts';
import '../../ui/ViewControl.ts';
import '../second/PublicGame2Fun.ts';
