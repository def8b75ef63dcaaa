import { client, get } from '@/network/operation';

export const ProjectsServiceProxy = client('Auth/Projects', {
  getProjectBox: get('enterpriseId').result(),
  getProjectStatusList: get('ProjectNames').result(),
});
