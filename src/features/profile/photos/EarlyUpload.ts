import { AppConstants, type EUploadToDirectory } from '../../../constants';
import { imageEditor } from '../../../platform/imageEditor';
import { BackendService } from '../../../services';
import { UrlUtil } from '../../../utils';

export enum EPhotoUploadPromiseStatus {
  RESOLVED = 0,
  REJECTED = 1,
  PENDING = 2,
}

/** A photo that lies on the phone only; one that the backend has stored is never sent again. */
export const isNewPhoto = (uri: string | null | undefined): uri is string =>
  !!uri && !UrlUtil.isValidImageUrl(uri);

/**
 * Sends one photo while its form is still being filled in. Each pick gets an upload
 * of its own, so the late outcome of an earlier one has nothing to overwrite.
 */
export class EarlyUpload {
  private status = EPhotoUploadPromiseStatus.PENDING;
  private outcome: Promise<string>;

  constructor(
    private readonly uri: string,
    private readonly folder: EUploadToDirectory,
    private readonly onUploaded?: (fileName: string) => void,
  ) {
    this.outcome = this.send(this.resized());
  }

  /** Starts again in the background, if the last try has failed. */
  resume() {
    if (this.status === EPhotoUploadPromiseStatus.REJECTED) this.outcome = this.send(this.resized());
  }

  /** The stored name. After a failure the photo goes as it was picked, since the resizing may be to blame. */
  fileName(): Promise<string> {
    if (this.status === EPhotoUploadPromiseStatus.REJECTED) this.outcome = this.send(this.uri);

    return this.outcome;
  }

  private resized() {
    return imageEditor.fit(this.uri, AppConstants.UPLOAD_IMAGE_DIMENSION);
  }

  private send(file: string | Promise<string>) {
    this.status = EPhotoUploadPromiseStatus.PENDING;
    const outcome = Promise.resolve(file).then(uri => BackendService.uploadPhoto(uri, this.folder));
    outcome.then(
      fileName => {
        this.status = EPhotoUploadPromiseStatus.RESOLVED;
        this.onUploaded?.(fileName);
      },
      // Only a save that waits for it hears of the failure.
      () => (this.status = EPhotoUploadPromiseStatus.REJECTED),
    );

    return outcome;
  }
}
