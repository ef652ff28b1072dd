/*
 * Previews awards through the shared layout, here with two rows.
 */
import { awardPreview } from '../../../shared/awardPreview.ts';

export default awardPreview({ rows: 2 });
