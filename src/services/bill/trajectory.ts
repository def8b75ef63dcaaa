/*
 * Posts the status of a trajectory, with no type given for the body.
 */
import { client, post } from '@/network/operation';

export const TrajectoryServiceProxy = client('Bill/Trajectory', {
  reportTrajectoryStatus: post().body(),
});
