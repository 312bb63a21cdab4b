/** Which of the two buttons of the welcome screens led to the phone entry. */
export enum ESignInFlow {
  EXISTING_USER = 0,
  NEW_USER = 1,
}
