import type { CertificateStatus } from 'kiv-app-basic-module/RowType';
import type { TimeChoice } from 'kiv-app-basic-module/time/pickTime';
import { PickerTime } from 'kiv-app-basic-module/time/PickerTime';
import type { RowProps } from '../RowDescriptor';

declare module '../RowDescriptor' {
  /** What rows with a date read besides. */
  interface RowDescriptor extends Omit<TimeChoice, 'rowType' | 'select' | 'onChange' | 'label'> {
    /** Leaves the value to the owner to show. */
    isHiddenContent?: boolean;
    certificateStatus?: CertificateStatus;
  }
}

/** "date" and "comTime": a day, or a time as exact as the row asks for. */
export const TimeRow = ({ row, commit }: RowProps) => (
  <PickerTime {...row} ref={undefined} select={row.select as TimeChoice['select']} onChange={commit} />
);
