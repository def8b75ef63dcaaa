/*
 * Lets the user pick a line and hands it to `chooseBack`. The presence of `projectId` settles both
 * the request and the page size, and the two must change together: the project's request takes no
 * paging, whereas the other one is read page by page.
 */
import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import type { ListQuery } from '@/components/list/TabPagedList';
import type { Line } from '@/services/auth/line';
import { AuthApi } from '@/services/facades';

interface SelectAddressLineProps {
  projectId?: string;
  enterpriseId?: string;
  chooseBack: (line: Line) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectAddressLine: SelectAddressLineProps;
  }
}

/** The lines of a project come in one answer, however many they are. */
const ONE_PAGE = Number.MAX_SAFE_INTEGER;

/** The lines of a project, or all of them. */
export function SelectAddressLine({ projectId, enterpriseId, chooseBack }: SelectAddressLineProps) {
  // The project's answer is wrapped in `items` to give the list an object in both cases. An empty
  // `projectId` counts as none, and `enterpriseId` then plays no part.
  const requestApi = async ({ queryKey, paging }: ListQuery) =>
    projectId
      ? { items: await AuthApi.getLineInfoService().getLineInfoByProId(projectId, enterpriseId, queryKey) }
      : AuthApi.getLineInfoService().getAppLineInfoList.byKey({ 'Condition.Name': queryKey, ...paging });
  return (
    <SelectComponent
      title="source.sel_23"
      placeholder="source.sel_34"
      pageSize={projectId ? ONE_PAGE : undefined}
      requestApi={requestApi}
      renderItem={({ name }) => <SelectName name={name} />}
      chooseBack={chooseBack}
    />
  );
}
