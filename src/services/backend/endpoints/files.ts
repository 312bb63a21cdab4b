import { ApiPaths } from '../ApiPaths';
import { upload } from '../upload';

/** The folder begins with a member of `EUploadToDirectory` and is sent as it stands. */
const uploadFile = (localPath: string, folder: string): Promise<string> =>
  upload('post', `${ApiPaths.FILE_UPLOAD}?upload_to=${folder}`, localPath);

/** Each answers the stored name, which goes into the record that refers to the file. */
export const files = {
  uploadFile,

  uploadPhoto: uploadFile,

  uploadAvailabilityImage: (localPath: string) =>
    upload('post', ApiPaths.AVAILABILITY_PHOTO_UPLOAD, localPath),

  uploadProfileImage: (localPath: string) => upload('patch', ApiPaths.AUTH_USER_PHOTO_UPLOAD, localPath),
};
