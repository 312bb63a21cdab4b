// The numbers with which the families of the sample world sign in.
export const marchetti = '(200) 300-0001';
export const osei = '(200) 300-0002';
export const lindholm = '(200) 300-0003';
export const nguyenWalsh = '(200) 300-0004';
export const haddad = '(200) 300-0005';
export const boateng = '(200) 300-0006';
