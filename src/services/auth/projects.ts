import { client, get } from '@/network/operation';

export interface Project {
  id: string;
  name?: string;
}

export const ProjectsServiceProxy = client('Auth/Projects', {
  getProjectBox: get('enterpriseId').result<Project[]>(),
  getProjectStatusList: get('ProjectNames').result(),
});
